namespace QProject;

public sealed class ConfigSwitchDirection : GConfigDataTable<SwitchDirectionConfig>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(SwitchDirectionConfig.IDMap));

    public SwitchDirectionConfig? GetConfigByMapID(int IDMap) => FindRecordByIndex(nameof(SwitchDirectionConfig.IDMap), IDMap);
}
