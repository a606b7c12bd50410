namespace QProject;

public sealed partial class ConfigPromoRule
{
    public ConfigPromoRuleRecord? GetConfigByPromoID(byte promoID) =>
        FindRecordByIndex(nameof(ConfigPromoRuleRecord.promoID), promoID);
}
