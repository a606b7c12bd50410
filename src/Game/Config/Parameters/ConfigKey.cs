namespace QProject;

public sealed class ConfigKey : GConfigDataTable<KeyParam>
{
    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(KeyParam.paramId));

    /// <summary>Empty for an unknown number.</summary>
    public string GetValue(byte paramId) => FindRecordByIndex(nameof(KeyParam.paramId), paramId)?.key ?? "";
}
