namespace QProject;

/// <summary>The spots of all scenes. They are handed out at random, each once before any comes again.</summary>
public sealed class ConfigEnvironmentPosition : GConfigDataTable<ConfigEnvironmentPositionRecord>
{
    /// <summary>Scene to its spots that have not been handed out in this round.</summary>
    readonly Dictionary<ushort, List<ConfigEnvironmentPositionRecord>> temp = [];

    protected override void OnDataLoaded()
    {
        RebuildIndexField<ushort>(nameof(ConfigEnvironmentPositionRecord.ID));
        ForEachRow(spot => spot.ParseData());
    }

    /// <summary>Null for a scene without spots.</summary>
    public List<ConfigEnvironmentPositionRecord>? GetConfigByIDScene(ushort iDScene) =>
        records.FindAll(spot => spot.IDScene == iDScene) is { Count: > 0 } spots ? spots : null;

    public int GetMaxNumberEnvironmentInScence(ushort IDScene) => records.Count(spot => spot.IDScene == IDScene);

    /// <summary>Null for a scene without spots.</summary>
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
