namespace QProject;

/// <summary>Positions of the player in the scenes, and the limits of the view there.</summary>
public sealed partial class ConfigPlayerPosition : GConfigDataTable<ConfigPlayerPositionRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<ushort>(nameof(ConfigPlayerPositionRecord.PlayerPosId));

    public ConfigPlayerPositionRecord? GetConfigBySceneId(ushort sceneid, ushort pos) =>
        records.Find(position => position.SceneId == sceneid && position.PosIndex == pos);

    /// <summary>Returns all positions of the player in a scene.</summary>
    public List<ConfigPlayerPositionRecord> GetPositions(ushort sceneId) => records.FindAll(position => position.SceneId == sceneId);
}
