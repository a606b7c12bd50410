using Morvane.Engine;

namespace QProject;

/// <summary>The faces of one kind: a body takes another one in each life.</summary>
public sealed class BodyLooks : Component
{
    /// <summary>Models that share the kind's skeleton. Loose pieces lie beside each, as in "policeman_Head".</summary>
    [PathOf(typeof(ModelFile))]
    public string[] Models = [];

    public void Choose()
    {
        if (Models.Length > 0 && GetComponent<Figure>() is { } figure)
            figure.Model = Models[RandomSource.Engine.Next(0, Models.Length)];
    }
}
