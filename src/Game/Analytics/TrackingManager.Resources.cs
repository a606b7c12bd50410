namespace QProject;

// Money, guns and items that come and go, and how battles end: what the game-analytics service hears.
public sealed partial class TrackingManager
{
    public enum GAVirtualCurrency { GOLD = 0, CASH = 1, OTHER = 2 }

    public enum GACartType { SHOP = 0 }

    public enum GAItemType
    {
        GOLDPACK = 0,
        CASHPACK = 1,
        SKINPACK = 2,
        GUN_PIECE = 3,
        BOOSTER = 4,
        PROMOPACK = 5,
        EVENT_TOKEN = 6,
        EVENT_POINT = 7,
        EVENT_TICKET = 8,
        EVENT_GLOVES = 9,
        EVENT_SUPPORT = 10,
    }

    public enum GAResoureType { GUN = 0, ITEM = 1, BOOST = 2 }

    public enum GAGameLocation
    {
        NONE = 0,
        SHOP = 1,
        BATTLE = 2,
        DAILYGIFT = 3,
        WORLDMAP_ADS = 4,
        CASINO = 5,
        LOOTBOX = 6,
        QUEST = 7,
        DAILYQUEST = 8,
        EVENT = 9,
        GUNTRIAL = 10,
        FREEGOLD = 11,
        GIFTCODE = 12,
        ACHIEVEMENT = 13,
        OTHERS = 14,
    }

    /// <param name="amount">In the currency's smallest unit.</param>
    public void LogGA_Purchase(string currency, int amount, GAItemType itemType, string iapSku, GACartType cartType, string receipt) { }

    public void LogGA_SourceGold(int amount, GAGameLocation location) { }

    public void LogGA_SourceCash(int amount, GAGameLocation location) { }

    public void LogGA_BuyGun(GAVirtualCurrency buyCurrency, int buyAmount, string gunName, int skinIdx) { }

    public void LogGA_OwnGun(string gunName, int gunSkinIdx) { }

    public void LogGA_BuyItem(GAVirtualCurrency buyCurrency, int buyAmount, string itemName, int itemAmount, GAGameLocation location) { }

    public void LogGA_OwnItem(string itemName, string location) { }

    public void LogGA_StartBattle(string mapName, int missionId) { }

    public void LogGA_WinBattle(string mapName, int missionId) { }

    public void LogGA_LoseBattle(string mapName, int missionId) { }

    public void LogGA_AbandonBattle(string mapName, int missionId) { }

    public void LogGA_EndlessWave(int crtWave) { }
}
