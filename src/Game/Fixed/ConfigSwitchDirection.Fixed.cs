namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class ConfigSwitchDirection
{
    public SwitchDirectionConfig? GetConfigByMapID(int IDMap) => FindRecordByIndex(nameof(SwitchDirectionConfig.IDMap), IDMap);
}
