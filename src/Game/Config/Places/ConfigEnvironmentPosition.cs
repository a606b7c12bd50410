namespace QProject;

/// <summary>Positions for objects in all scenes. They are drawn at random, each once before any of them repeats.</summary>
public sealed class ConfigEnvironmentPosition : GConfigDataTable<ConfigEnvironmentPositionRecord>
{
    /// <summary>The positions of each scene that have not been used since all of them were last available.</summary>
    readonly Dictionary<ushort, List<ConfigEnvironmentPositionRecord>> temp = [];

    protected override void OnDataLoaded()
    {
        RebuildIndexField<ushort>(nameof(ConfigEnvironmentPositionRecord.ID));
        ForEachRow(position => position.ParseData());
    }

    /// <summary>Returns null for a scene without positions.</summary>
    public List<ConfigEnvironmentPositionRecord>? GetConfigByIDScene(ushort iDScene) =>
        records.FindAll(position => position.IDScene == iDScene) is { Count: > 0 } positions ? positions : null;

    public int GetMaxNumberEnvironmentInScence(ushort IDScene) => records.Count(position => position.IDScene == IDScene);

    /// <summary>Returns null for a scene without positions.</summary>
    public ConfigEnvironmentPositionRecord? GetRadomPosition(ushort iDScene)
    {
        if (!temp.TryGetValue(iDScene, out var remaining) || remaining.Count == 0)
        {
            remaining = GetConfigByIDScene(iDScene);
            if (remaining == null)
                return null;
            temp[iDScene] = remaining;
        }
        int index = QSystem.random.Next(0, remaining.Count);
        var position = remaining[index];
        remaining.RemoveAt(index);
        return position;
    }
}
