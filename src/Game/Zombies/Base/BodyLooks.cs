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

    public void ChooseModel(bool hasEventColours)
    {
        if (Models.Length > 0 && GetComponent<Figure>() is { } figure)
            figure.Model = hasEventColours ? Models[0] : Draw();
    }

    string Draw()
    {
        if (!waiting.Value.TryGetValue(Models[0], out var models))
            waiting.Value[Models[0]] = models = [];
        if (models.Count == 0)
            models.AddRange(Models);
        int index = RandomSource.Engine.Next(0, models.Count);
        string model = models[index];
        models.RemoveAt(index);
        return model;
    }
}
