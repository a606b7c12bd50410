namespace QProject;

public sealed partial class QSystem
{
    /// <summary>Whether the player has ignored any pack of an offer.</summary>
    public bool IsIgnoredAnyPackInPromoType(int packID, int type) => GetRecordedPacks(userData.ignoredRecommendPack, packID, type).Count > 0;

    /// <summary>Whether the player has ignored all packs of an offer; also true if it has no packs.</summary>
    public bool IsIgnoredAllPackInPromoType(int packID, int type) =>
        GetPacks(packID, type).TrueForAll(pack => IsIgnoredPackInPromoType(packID, pack.index, type));
}
