namespace QProject;

/// <summary>Positions for objects in all scenes. They are drawn at random, each once before any of them repeats.</summary>
public sealed class ConfigEnvironmentPosition : GConfigDataTable<ConfigEnvironmentPositionRecord>
{
    /// <summary>The positions of each scene that have not been used since all of them were last available.</summary>
    readonly Dictionary<ushort, List<ConfigEnvironmentPositionRecord>> temp = [];

    protected override void OnDataLoaded()
    {
        RebuildIndexField<ushort>(nameof(ConfigEnvironmentPositionRecord.ID));
        ForEachRow(spot => spot.ParseData());
    }

    /// <summary>Returns null for a scene without positions.</summary>
    public List<ConfigEnvironmentPositionRecord>? GetConfigByIDScene(ushort iDScene) =>
        records.FindAll(spot => spot.IDScene == iDScene) is { Count: > 0 } spots ? spots : null;

    public int GetMaxNumberEnvironmentInScence(ushort IDScene) => records.Count(spot => spot.IDScene == IDScene);

    /// <summary>Returns null for a scene without positions.</summary>
    public ConfigEnvironmentPositionRecord? GetRadomPosition(ushort iDScene)
    {
        if (!temp.TryGetValue(iDScene, out var left) || left.Count == 0)
        {
            left = GetConfigByIDScene(iDScene);
            if (left == null)
                return null;
            temp[iDScene] = left;
        }
        int drawn = QSystem.random.Next(0, left.Count);
        var spot = left[drawn];
        left.RemoveAt(drawn);
        return spot;
    }
}
