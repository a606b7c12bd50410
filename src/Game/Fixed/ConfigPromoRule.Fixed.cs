namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class ConfigPromoRule
{
    public ConfigPromoRuleRecord? GetConfigByPromoID(byte promoID) =>
        FindRecordByIndex(nameof(ConfigPromoRuleRecord.promoID), promoID);
}
