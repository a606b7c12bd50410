namespace QProject;

public sealed partial class ConfigSwitchDirection
{
    public SwitchDirectionConfig? GetConfigByMapID(int IDMap) => FindRecordByIndex(nameof(SwitchDirectionConfig.IDMap), IDMap);
}
