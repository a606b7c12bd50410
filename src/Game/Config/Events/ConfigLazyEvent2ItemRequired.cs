namespace QProject;

/// <summary>The ranks of an event.</summary>
public sealed partial class ConfigLazyEvent2ItemRequired : GConfigDataTable<ConfigLazyEvent2ItemRequiredRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<ushort>(nameof(ConfigLazyEvent2ItemRequiredRecord.RandId));

    public ConfigLazyEvent2ItemRequiredRecord? GetRecordByIndex(ushort RandId) =>
        FindRecordByIndex(nameof(ConfigLazyEvent2ItemRequiredRecord.RandId), RandId);
}
