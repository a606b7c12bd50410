namespace QProject;

public sealed partial class ConfigPromoRule : GConfigDataTable<ConfigPromoRuleRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(ConfigPromoRuleRecord.promoID));
}
