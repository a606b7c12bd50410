using Morvane.Engine;

namespace QProject;

/// <summary>The faces of one kind: a body takes another one in each life.</summary>
public sealed class BodyLooks : Component
{
    /// <summary>Models that share the kind's skeleton. The colours of events are painted for the first. Loose pieces lie beside each, as in "policeman_Head".</summary>
    [PathOf(typeof(ModelFile))]
    public string[] Models = [];

    public void Choose(bool isPainted)
    {
        if (Models.Length > 0 && GetComponent<Figure>() is { } figure)
            figure.Model = Models[isPainted ? 0 : RandomSource.Engine.Next(0, Models.Length)];
    }
}
