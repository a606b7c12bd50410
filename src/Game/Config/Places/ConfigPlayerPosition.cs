namespace QProject;

public sealed partial class ConfigPlayerPosition : GConfigDataTable<ConfigPlayerPositionRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<ushort>(nameof(ConfigPlayerPositionRecord.PlayerPosId));

    public ConfigPlayerPositionRecord? GetConfigBySceneId(ushort sceneid, ushort pos) =>
        records.Find(stand => stand.SceneId == sceneid && stand.PosIndex == pos);

    /// <summary>Returns all positions of the player in a scene.</summary>
    public List<ConfigPlayerPositionRecord> GetStands(ushort sceneid) => records.FindAll(stand => stand.SceneId == sceneid);
}
