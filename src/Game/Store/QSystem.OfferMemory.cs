namespace QProject;

// Which packs of which offers the player has bought, and which were passed over. Callers save.
public sealed partial class QSystem
{
    /// <summary>With a battle of the campaign past this one on the map, the piggy bank begins to fill.</summary>
    const int LastBattleWithoutPiggyBank = 4;

    public void ChangeUserType(int curUserType, int nextUserType)
    {
        if (userData.userType == curUserType)
            userData.userType = nextUserType;
    }

    static List<int> Recorded(Dictionary<RecommendPackMng.TYPE, Dictionary<int, List<int>>> record, int offer, int type) =>
        record.GetValueOrDefault((RecommendPackMng.TYPE)type)?.GetValueOrDefault(offer) ?? [];

    /// <summary>Whether any pack of an offer has been bought.</summary>
    public bool IsBoughtRecommendPack(int packID, int type) => Recorded(userData.boughtRecommendPack, packID, type).Count > 0;

    public bool IsBoughtPackInPromoType(int packID, int packIndex, int type) => Recorded(userData.boughtRecommendPack, packID, type).Contains(packIndex);

    public bool IsIgnoredPackInPromoType(int packID, int packIndex, int type) => Recorded(userData.ignoredRecommendPack, packID, type).Contains(packIndex);

    public void SetBoughtPackInPromoType(int packID, int packIndex, int type) => Note(userData.boughtRecommendPack, packID, packIndex, type);

    public void SetIgnoredPackInPromoType(int packID, int packIndex, int type) => Note(userData.ignoredRecommendPack, packID, packIndex, type);

    /// <summary>Packs that can be bought without end are not noted: they would never be offered again.</summary>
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
        PacksOf(packID, type).TrueForAll(pack => IsBoughtPackInPromoType(packID, pack.index, type));

    public void SetBoughtAllPackInPromoType(int packID, int type) =>
        PacksOf(packID, type).ForEach(pack => SetBoughtPackInPromoType(packID, pack.index, type));

    public void SetIgnoredAllPackInPromoType(int packID, int type) =>
        PacksOf(packID, type).ForEach(pack => SetIgnoredPackInPromoType(packID, pack.index, type));

    static List<RecommendPackRecord> PacksOf(int offer, int type) =>
        RecommendPackMng.GetConfigRecommendSet((RecommendPackMng.TYPE)type)?.PacksOf(offer) ?? [];

    /// <summary>The packs of an offer that may still be shown: neither bought nor passed over, nor owned already.</summary>
    public List<RecommendPackRecord> GetPromoRecommend(int promoType, int type) => PacksOf(promoType, type).FindAll(pack =>
        !IsBoughtPackInPromoType(promoType, pack.index, type) && !IsIgnoredPackInPromoType(promoType, pack.index, type)
        && !canSkipPromoPack(pack, RecommendPackMng.GetConfigRecommendSet((RecommendPackMng.TYPE)type)!.Items));

    public bool IsPiggyBankUnlock() => userData.dicMission.Values.Any(static mission => mission.battleInfoID > LastBattleWithoutPiggyBank);
}
