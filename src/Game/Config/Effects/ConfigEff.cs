namespace QProject;

/// <summary>Sound and visual effects, and their files.</summary>
public sealed class ConfigEff : GConfigDataTable<EffConfig>
{
    protected override void OnDataLoaded() => RebuildIndexField<ushort>(nameof(EffConfig.id));

    /// <summary>Returns the resource path; empty if the table does not have the id.</summary>
    public string GetPathByName(EffectID id) => FindRecordByIndex(nameof(EffConfig.id), (ushort)id)?.path ?? "";

    public List<EffConfig> GetAllConfig() => records;
}
