namespace QProject;

// Compares the contents of offers with what the player has.
public sealed partial class RecommendPackMng
{
    /// <summary>Returns the ids of the guns in an offer.</summary>
    public static List<int> GetGunIDFromPack(int packID, TYPE type) => [.. GetItems(packID, type).Select(GetGunIDFromPack).Where(static gun => gun >= 0)];

    /// <summary>Returns the boosts in an offer that can be owned forever.</summary>
    public static List<int> GetBoostIDFromPack(int packID, TYPE type) =>
        [.. GetItems(packID, type).Select(GetBoostIDFromPack).Where(static boost => boost >= 0)];

    static IEnumerable<RecommendPackItemRecord> GetItems(int offer, TYPE type)
    {
        if (type is not (TYPE.STARTER or TYPE.TRIGGER or TYPE.PERMANENT))
            return [];
        var tables = GetConfigRecommendSet(type)!;
        return tables.GetPacks(offer).SelectMany(tables.GetItems);
    }

    public static int GetGunIDFromPack(RecommendPackItemRecord data) => data.type == "GUN" ? GetGunID(data.item) : -1;

    public static int GetBoostIDFromPack(RecommendPackItemRecord data)
    {
        var boost = data.type == "BOOST" ? QSystem.ParseBoost(data.item) : BoostItems.None;
        return (int)(boost.IsLendable() ? boost : BoostItems.None);
    }

    /// <summary>Returns the id of a gun by its picture name; -1 if there is no such gun.</summary>
    public static int GetGunID(string sitem) => Tables.configItem.GetConfigByName(sitem)?.idItem ?? -1;

    /// <summary>Whether the player owns all of these guns. False if there are none.</summary>
    public static bool HaveGunOnPack(List<int> listGunID) => listGunID.Count > 0 && listGunID.TrueForAll(Record.inventory.ContainsKey);

    /// <summary>Whether the player owns all of these boosts. False if there are none.</summary>
    public static bool HaveBoostOnPack(List<int> listBoostID) =>
        listBoostID.Count > 0 && listBoostID.TrueForAll(static boost => Record.inventoryBoostItem.GetValueOrDefault(boost) > 0);

    public static bool HaveGunOrBoostOnPack(List<int> listGunID, List<int> listBoostID) => HaveGunOnPack(listGunID) || HaveBoostOnPack(listBoostID);

    public static bool HaveAllSkinInChallengePack(int packid) => GetSkins(packid) is { Count: > 0 } skins && skins.TrueForAll(static skin =>
        Game.GetSkinIndex(skin.item, skin.icon) is not -1 and var index && Game.HasSkin(skin.item, index));

    /// <summary>Whether the pictures of all skins are available.</summary>
    public static bool isCacheAllSkinInPack(int packid) => GetSkins(packid) is { Count: > 0 } skins
        && skins.TrueForAll(static skin => Game.IsSkinInCache(skin.icon) || DownloadManager.instance.IsBundleCached(QUtil.AntiSpace(skin.icon) + ".qxobj"));

    static List<RecommendPackItemRecord> GetSkins(int challengeOffer)
    {
        var tables = GetConfigRecommendSet(TYPE.CHALLENGE)!;
        return [.. tables.GetPacks(challengeOffer).SelectMany(tables.GetItems).Where(static item => item.type == "SKIN_ONLY")];
    }

    /// <summary>Whether the offer contains the pass that doubles an event's tokens.</summary>
    public static bool Havex2EventTokenOnPack(int offer) =>
        Tables.configRecommendPackItem_Event.records.Exists(item => item.packID == offer && item.type == "X2TOKEN");
}
