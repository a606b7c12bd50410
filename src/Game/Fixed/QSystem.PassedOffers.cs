namespace QProject;

public sealed partial class QSystem
{
    /// <summary>Whether any pack of an offer was passed over.</summary>
    public bool IsIgnoredAnyPackInPromoType(int packID, int type) => Recorded(userData.ignoredRecommendPack, packID, type).Count > 0;

    /// <summary>Whether all packs of an offer were passed over; also true for one without packs.</summary>
    public bool IsIgnoredAllPackInPromoType(int packID, int type) =>
        PacksOf(packID, type).TrueForAll(pack => IsIgnoredPackInPromoType(packID, pack.index, type));
}
