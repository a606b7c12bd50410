namespace QProject;

public sealed partial class ConfigKey
{
    /// <summary>Returns an empty text for an unknown number.</summary>
    public string GetValue(byte paramId) => FindRecordByIndex(nameof(KeyParam.paramId), paramId)?.key ?? "";
}
