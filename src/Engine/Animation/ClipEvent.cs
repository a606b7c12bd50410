namespace Morvane.Engine;

/// <summary>
/// An event in a clip. Calls a method by name on all components of the object that plays the clip, once each time the clip
/// passes this time. The method takes the integer, the float, the whole event, or nothing.
/// </summary>
/// <param name="Time">Seconds from the clip's start.</param>
public readonly record struct ClipEvent(string Method, float Time, int IntArgument = 0, float FloatArgument = 0)
{
    internal void Send(SceneObject receiver)
    {
        for (int i = 0; i < receiver.Components.Count; i++)
        {
            var component = receiver.Components[i];
            if (Messages.AcceptsArgument<int>(component.GetType(), Method))
                Messages.Send(component, Method, IntArgument);
            else if (Messages.AcceptsArgument<float>(component.GetType(), Method))
                Messages.Send(component, Method, FloatArgument);
            else
                Messages.Send(component, Method, this);
        }
    }
}
