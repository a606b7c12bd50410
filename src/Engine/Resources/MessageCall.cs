namespace Morvane.Engine;

/// <summary>
/// A message that a component sends when something happens to it, such as a click. In templates a method name is enough:
/// <c>click: OnBuy</c>, or <c>click: {target: Tabs, method: Show, argument: 2}</c>.
/// </summary>
[PartOfComponent]
public sealed class MessageCall
{
    /// <summary>The receiver; if null, the nearest object upwards that has the method, starting with the sender's.</summary>
    public SceneObject? Target;

    public string Method = "";

    /// <summary>An int, float, string or bool; null calls the method without an argument.</summary>
    public object? Argument;

    /// <summary>Returns false if no object has such a method, which is logged.</summary>
    public bool Send(Component sender)
    {
        if ((Target.OrNull() ?? FindReceiver(sender)) is { } receiver && Messages.SendBoxed(receiver, Method, Argument))
            return true;
        Log.ErrorOnce($"{sender} calls \"{Method}\", but no object has this method");
        return false;
    }

    /// <summary>Returns the nearest object upwards that has the method, starting with the sender's.</summary>
    internal SceneObject? FindReceiver(Component sender)
    {
        for (var current = sender.Transform; current is not null; current = current.Parent)
            if (Messages.HasReceiver(current.SceneObject, Method))
                return current.SceneObject;
        return null;
    }
}
