namespace QProject;

public sealed class ConfigEff : GConfigDataTable<EffConfig>
{
    protected override void OnDataLoaded() => RebuildIndexField<ushort>(nameof(EffConfig.id));

    /// <summary>The resource path, empty for a number without a row.</summary>
    public string GetPathByName(EffectID id) => FindRecordByIndex(nameof(EffConfig.id), (ushort)id)?.path ?? "";

    public List<EffConfig> GetAllConfig() => records;
}
