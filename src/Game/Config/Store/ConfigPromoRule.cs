namespace QProject;

public sealed class ConfigPromoRule : GConfigDataTable<ConfigPromoRuleRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(ConfigPromoRuleRecord.promoID));

    public ConfigPromoRuleRecord? GetConfigByPromoID(byte promoID) =>
        FindRecordByIndex(nameof(ConfigPromoRuleRecord.promoID), promoID);
}
