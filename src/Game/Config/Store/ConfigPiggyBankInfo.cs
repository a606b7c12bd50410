namespace QProject;

public sealed class ConfigPiggyBankInfo : GConfigDataTable<ConfigPiggyBankRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigPiggyBankRecord.PigLevel));

    /// <summary>The last bank for every level past it.</summary>
    public ConfigPiggyBankRecord GetPiggyBankInfoByLevel(int pigLevel) =>
        FindRecordByIndex(nameof(ConfigPiggyBankRecord.PigLevel), pigLevel) ?? records[^1];
}
