namespace QProject;

/// <summary>The ranks of the crossbow trial.</summary>
public sealed partial class ConfigEventGunTrialItemRequired : GConfigDataTable<ConfigEventGunTrialItemRequiredRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<ushort>(nameof(ConfigEventGunTrialItemRequiredRecord.RandId));

    public List<ConfigEventGunTrialItemRequiredRecord> GetListRank() => records;
}
