namespace QProject;

/// <summary>An older form of <see cref="ConfigRecommendPackItem"/>.</summary>
public sealed class ConfigPromoPackItem : GConfigDataTable<PromoPackItemRecord_>
{
    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(PromoPackItemRecord_.index));

    public PromoPackItemRecord_? GetConfigByIndex(byte index) => FindRecordByIndex(nameof(PromoPackItemRecord_.index), index);

    public List<PromoPackItemRecord_> GetListItemByPackID(int packID) => records.FindAll(item => item.packID == packID);
}
