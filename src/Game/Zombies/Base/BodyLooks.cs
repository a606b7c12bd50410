using Morvane.Engine;

namespace QProject;

/// <summary>The model variants of one kind. A zombie gets another one at each spawn.</summary>
public sealed class BodyLooks : Component
{
    /// <summary>
    /// Variants that are still unused, by the first model of the kind. Each is used once before any
    /// repeats, so that identical zombies stay apart.
    /// </summary>
    static readonly PerRun<Dictionary<string, List<string>>> waiting = new(() => []);

    /// <summary>
    /// Models that share the kind's skeleton. The colours of live events fit the first one only. Severed parts lie
    /// beside each model, as in "policeman_Head".
    /// </summary>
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
