namespace QProject;

// Which packs the player has bought or ignored. The caller has to save the record.
public sealed partial class QSystem
{
    /// <summary>The piggy bank is unlocked when the map contains a campaign battle with a higher number.</summary>
    const int LastBattleWithoutPiggyBank = 4;

    public void ChangeUserType(int curUserType, int nextUserType)
    {
        if (userData.userType == curUserType)
            userData.userType = nextUserType;
    }

    static List<int> GetRecordedPacks(Dictionary<RecommendPackMng.TYPE, Dictionary<int, List<int>>> record, int offer, int type) =>
        record.GetValueOrDefault((RecommendPackMng.TYPE)type)?.GetValueOrDefault(offer) ?? [];

    /// <summary>Whether any pack of an offer has been bought.</summary>
    public bool IsBoughtRecommendPack(int packID, int type) => GetRecordedPacks(userData.boughtRecommendPack, packID, type).Count > 0;

    public bool IsBoughtPackInPromoType(int packID, int packIndex, int type) =>
        GetRecordedPacks(userData.boughtRecommendPack, packID, type).Contains(packIndex);

    public bool IsIgnoredPackInPromoType(int packID, int packIndex, int type) =>
        GetRecordedPacks(userData.ignoredRecommendPack, packID, type).Contains(packIndex);

    public void SetBoughtPackInPromoType(int packID, int packIndex, int type) => Note(userData.boughtRecommendPack, packID, packIndex, type);

    public void SetIgnoredPackInPromoType(int packID, int packIndex, int type) => Note(userData.ignoredRecommendPack, packID, packIndex, type);

    /// <summary>
    /// Stores a pack as bought or ignored. Packs without a limit of purchases are left out,
    /// because they would never be offered again.
    /// </summary>
    static void Note(Dictionary<RecommendPackMng.TYPE, Dictionary<int, List<int>>> record, int offer, int pack, int type)
    {
        var kind = (RecommendPackMng.TYPE)type;
        if (!(RecommendPackMng.GetConfigRecommendSet(kind)?.Packs.GetConfigByIndex((byte)pack)?.buyTimes >= 1))
            return;
        if (!record.TryGetValue(kind, out var offers))
            record[kind] = offers = [];
        if (!offers.TryGetValue(offer, out var packs))
            offers[offer] = packs = [];
        if (!packs.Contains(pack))
            packs.Add(pack);
    }

    /// <summary>Whether all packs of an offer have been bought; also true for one without packs.</summary>
    public bool IsBoughtAllPackInPromoType(int packID, int type) =>
        GetPacks(packID, type).TrueForAll(pack => IsBoughtPackInPromoType(packID, pack.index, type));

    public void SetBoughtAllPackInPromoType(int packID, int type) =>
        GetPacks(packID, type).ForEach(pack => SetBoughtPackInPromoType(packID, pack.index, type));

    public void SetIgnoredAllPackInPromoType(int packID, int type) =>
        GetPacks(packID, type).ForEach(pack => SetIgnoredPackInPromoType(packID, pack.index, type));

    static List<RecommendPackRecord> GetPacks(int offer, int type) =>
        RecommendPackMng.GetConfigRecommendSet((RecommendPackMng.TYPE)type)?.GetPacks(offer) ?? [];

    /// <summary>Returns the packs of an offer that can still be shown: not bought, not ignored, and not already owned.</summary>
    public List<RecommendPackRecord> GetPromoRecommend(int promoType, int type) => GetPacks(promoType, type).FindAll(pack =>
        !IsBoughtPackInPromoType(promoType, pack.index, type) && !IsIgnoredPackInPromoType(promoType, pack.index, type)
        && !canSkipPromoPack(pack, RecommendPackMng.GetConfigRecommendSet((RecommendPackMng.TYPE)type)!.Items));

    public bool IsPiggyBankUnlock() => userData.dicMission.Values.Any(static mission => mission.battleInfoID > LastBattleWithoutPiggyBank);
}
