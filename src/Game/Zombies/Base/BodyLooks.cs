using Morvane.Engine;

namespace QProject;

/// <summary>The faces of one kind: a body takes another one in each life.</summary>
public sealed class BodyLooks : Component
{
    /// <summary>Of each kind, by its first model, those that have not had their turn. All have one before any comes again, so that twins stay apart.</summary>
    static readonly PerRun<Dictionary<string, List<string>>> waiting = new(() => []);

    /// <summary>Models that share the kind's skeleton. The colours of events are painted for the first. Loose pieces lie beside each, as in "policeman_Head".</summary>
    [PathOf(typeof(ModelFile))]
    public string[] Models = [];

    public void Choose(bool isPainted)
    {
        if (Models.Length > 0 && GetComponent<Figure>() is { } figure)
            figure.Model = isPainted ? Models[0] : Draw();
    }

    string Draw()
    {
        if (!waiting.Value.TryGetValue(Models[0], out var looks))
            waiting.Value[Models[0]] = looks = [];
        if (looks.Count == 0)
            looks.AddRange(Models);
        int drawn = RandomSource.Engine.Next(0, looks.Count);
        string look = looks[drawn];
        looks.RemoveAt(drawn);
        return look;
    }
}
