namespace QProject;

/// <summary>The piggy banks, which fill with gold until the player buys them.</summary>
public sealed class ConfigPiggyBankInfo : GConfigDataTable<ConfigPiggyBankRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigPiggyBankRecord.PigLevel));

    /// <summary>Returns the bank of a level. Levels past the end of the table have the last bank.</summary>
    public ConfigPiggyBankRecord GetPiggyBankInfoByLevel(int pigLevel) =>
        FindRecordByIndex(nameof(ConfigPiggyBankRecord.PigLevel), pigLevel) ?? records[^1];
}
