namespace QProject;

public sealed partial class TrackingManager
{
    /// <summary>Sources of gold. The value is the maximum plausible amount of one payment.</summary>
    public enum GoldReceivedSource
    {
        CASINO = 100,
        NORMAL_MISSION_WIN = 1000,
        NORMAL_MISSION_LOSE = 1000,
        ENDLESS_MISSION = 500,
        DAILY_QUEST = 5,
        DAILY_QUEST_BIGREWARDS = 15,
        RANK_UP = 50,
        PROMO_PACK = 12000,
        LOGIN_BONUS = 30,
        FREE_GOLDS = 1500,
        INVITE_FRIENDS = 300,
        LIKE_FACEBOOK = 10,
        SHARE_FACEBOOK = 10,
        ACHIEVEMENT = 30,
        RECALL_USER = 500,
        GIFT_CODE = 5000,
        WATCH_VIDEOS = 5,
        DAILY_IAP_PACK = 300,
        FIRST_PURCHASE_PACK = 0,
        IAP = 20000,
        IAP_EVENT_PACK = 30000,
        SPECIAL_OFFERS = 2000,
    }

    /// <summary>Sources with the same value share one name, because the enum cannot distinguish them.</summary>
    static string GetReportName(GoldReceivedSource from) => (int)from switch
    {
        1000 => nameof(GoldReceivedSource.NORMAL_MISSION_WIN),
        500 => nameof(GoldReceivedSource.ENDLESS_MISSION),
        300 => nameof(GoldReceivedSource.INVITE_FRIENDS),
        30 => nameof(GoldReceivedSource.LOGIN_BONUS),
        10 => nameof(GoldReceivedSource.LIKE_FACEBOOK),
        5 => nameof(GoldReceivedSource.DAILY_QUEST),
        _ => from.ToString(),
    };

    /// <summary>Returns the maximum plausible price in gold for one purchase in a group.</summary>
    static int GetMaxPrice(string group) => group switch
    {
        "UpgradeArmor" => 1500,
        "UnlockBuyWeapons" => 5500,
        "Casino" => 3,
        "AutoCompleteQuest" => 180,
        "Revive" => Server.battleRespawnMax,        // increases with each revive in a battle
        _ => 30000,
    };

    /// <summary>Reports that gold was spent, and resets <see cref="QSystem.isSpentGoldSuccess"/>.</summary>
    public void SpentGold(string spentGroup, string spentName, int spentValue)
    {
        bool isCheat = spentValue > GetMaxPrice(spentGroup);
        int plausibleAmount = isCheat ? 0 : spentValue;
        Send(FBEvent.SPENT_GOLD, new()
        {
            { "Group", spentGroup },
            { "Name", spentName },
            { "SpentValue", plausibleAmount },
            "UserID", "UserValue", "PaidTimes", "UserType",
            { "IsCheatUser", isCheat ? 1 : 0 },
            { "CheatValue", isCheat ? spentValue : 0 },
            "NRUABType", "NRUNewMissionBalanceABType", "UserVersion",
        }, plausibleAmount);
        LogFBTrackingUserBuySpecialStarter(UserAction.SPENT_GOLD, spentGroup, spentName, SavedText.Format(plausibleAmount), "n/a", 0);
        Game.isSpentGoldSuccess = false;
    }

    public void LogFBReceiveGold(GoldReceivedSource from, int value) => Send(FBEvent.RECEIVE_GOLD, new()
    {
        "UserLevel",
        { "ReceiveSource", GetReportName(from) },
        { "ReceiveValue", value },
        { "MaybeCheatUser", maybeCheatUser_ReceiveGolds(from, value) },
        "NRUABType", "NRUNewMissionBalanceABType", "UserVersion",
    }, value);

    public bool maybeCheatUser_ReceiveGolds(GoldReceivedSource from, int inputValue) => inputValue > (int)from;
}
