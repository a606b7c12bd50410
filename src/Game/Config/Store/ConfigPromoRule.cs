namespace QProject;

/// <summary>The order of the starter offers, and their conditions.</summary>
public sealed partial class ConfigPromoRule : GConfigDataTable<ConfigPromoRuleRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(ConfigPromoRuleRecord.promoID));
}
