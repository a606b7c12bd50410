namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class ConfigKey
{
    /// <summary>Empty for an unknown number.</summary>
    public string GetValue(byte paramId) => FindRecordByIndex(nameof(KeyParam.paramId), paramId)?.key ?? "";
}
