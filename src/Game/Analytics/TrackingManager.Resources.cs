using System.Globalization;

namespace QProject;

// Changes of money, guns and items, and the results of battles, for the game analytics service.
public sealed partial class TrackingManager
{
    public enum GAVirtualCurrency { GOLD = 0, CASH = 1, OTHER = 2 }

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

    /// <summary>Where the player received or spent something, in the terms of the game analytics service.</summary>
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

    static void SendChange(string flow, string currency, float amount, string itemType, string itemId) =>
        ReportLog.Add(ReportChannel.Resources, flow, null, new()
        {
            { "currency", currency },
            { "amount", amount },
            { "itemType", itemType },
            { "itemId", itemId },
        });

    static void SendDesign(string id) => ReportLog.Add(ReportChannel.Resources, "design", null, new() { { "id", id } });

    static void Progress(string status, string mapName, int missionId) => ReportLog.Add(ReportChannel.Resources, status, null, new()
    {
        { "progression01", Game.Mode.ReportName },
        { "progression02", mapName },
        { "progression03", SavedText.Format(missionId) },
        { "score", 1 },
    });

    public void LogGA_SourceGold(int amount, GAGameLocation location) => SendChange("source", "GOLD", amount, "GOLD", location.ToString());

    public void LogGA_SourceCash(int amount, GAGameLocation location) => SendChange("source", "CASH", amount, "CASH", location.ToString());

    /// <param name="skinIdx">-1 for a gun without a skin of its own.</param>
    public void LogGA_BuyGun(GAVirtualCurrency buyCurrency, int buyAmount, string gunName, int skinIdx)
    {
        SendChange("source", buyCurrency.ToString(), 1, nameof(GAResoureType.GUN), gunName);
        SendChange("sink", buyCurrency.ToString(), buyAmount, nameof(GAResoureType.GUN), gunName);
        LogGA_OwnGun(gunName, skinIdx);
    }

    public void LogGA_OwnGun(string gunName, int gunSkinIdx) =>
        SendDesign(string.Create(CultureInfo.InvariantCulture, $"OwnGun:{Game.level}:{gunName}:{gunSkinIdx}"));

    public void LogGA_BuyItem(GAVirtualCurrency buyCurrency, int buyAmount, string itemName, int itemAmount, GAGameLocation location)
    {
        SendChange("source", buyCurrency.ToString(), itemAmount, nameof(GAResoureType.ITEM), itemName);
        SendChange("sink", buyCurrency.ToString(), buyAmount, nameof(GAResoureType.ITEM), itemName);
        LogGA_OwnItem(itemName, location.ToString());
    }

    public void LogGA_OwnItem(string itemName, string location) =>
        SendDesign(string.Create(CultureInfo.InvariantCulture, $"OwnItem:{Game.level}:{itemName}:{location}"));

    public void LogGA_StartBattle(string mapName, int missionId) => Progress("start", mapName, missionId);

    public void LogGA_WinBattle(string mapName, int missionId) => Progress("complete", mapName, missionId);

    public void LogGA_LoseBattle(string mapName, int missionId) => Progress("fail", mapName, missionId);

    public void LogGA_AbandonBattle(string mapName, int missionId) => Progress("undefined", mapName, missionId);

    public void LogGA_EndlessWave(int crtWave) => SendDesign(string.Create(CultureInfo.InvariantCulture, $"Endless:{crtWave}"));
}
