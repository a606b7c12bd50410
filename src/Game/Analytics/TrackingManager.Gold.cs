namespace QProject;

public sealed partial class TrackingManager
{
    /// <summary>Where gold came from. The value is the most that one grant from there can plausibly bring.</summary>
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

    /// <summary>The sources of which two or more can bring the same are told under one name.</summary>
    static string NameOf(GoldReceivedSource from) => (int)from switch
    {
        1000 => nameof(GoldReceivedSource.NORMAL_MISSION_WIN),
        500 => nameof(GoldReceivedSource.ENDLESS_MISSION),
        300 => nameof(GoldReceivedSource.INVITE_FRIENDS),
        30 => nameof(GoldReceivedSource.LOGIN_BONUS),
        10 => nameof(GoldReceivedSource.LIKE_FACEBOOK),
        5 => nameof(GoldReceivedSource.DAILY_QUEST),
        _ => from.ToString(),
    };

    /// <summary>The most gold that one purchase of a group can plausibly cost.</summary>
    static int MostSpentOn(string group) => group switch
    {
        "UpgradeArmor" => 1500,
        "UnlockBuyWeapons" => 5500,
        "Casino" => 3,
        "AutoCompleteQuest" => 180,
        "Revive" => Server.battleRespawnMax,        // each one in a battle costs more than the last
        _ => 30000,
    };

    /// <summary>Gold was spent; the mark that told of it is taken back.</summary>
    public void SpentGold(string spentGroup, string spentName, int spentValue)
    {
        bool isCheat = spentValue > MostSpentOn(spentGroup);
        int counted = isCheat ? 0 : spentValue;
        Send(FBEvent.SPENT_GOLD, new()
        {
            { "Group", spentGroup },
            { "Name", spentName },
            { "SpentValue", counted },
            "UserID", "UserValue", "PaidTimes", "UserType",
            { "IsCheatUser", isCheat ? 1 : 0 },
            { "CheatValue", isCheat ? spentValue : 0 },
            "NRUABType", "NRUNewMissionBalanceABType", "UserVersion",
        }, counted);
        LogFBTrackingUserBuySpecialStarter(UserAction.SPENT_GOLD, spentGroup, spentName, SavedText.Of(counted), "n/a", 0);
        Game.isSpentGoldSuccess = false;
    }

    public void LogFBReceiveGold(GoldReceivedSource from, int value) => Send(FBEvent.RECEIVE_GOLD, new()
    {
        "UserLevel",
        { "ReceiveSource", NameOf(from) },
        { "ReceiveValue", value },
        { "MaybeCheatUser", maybeCheatUser_ReceiveGolds(from, value) },
        "NRUABType", "NRUNewMissionBalanceABType", "UserVersion",
    }, value);

    public bool maybeCheatUser_ReceiveGolds(GoldReceivedSource from, int inputValue) => inputValue > (int)from;
}
