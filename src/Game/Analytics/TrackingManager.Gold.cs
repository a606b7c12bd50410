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

    /// <summary>Gold was spent; the mark that told of it is taken back.</summary>
    public void SpentGold(string spentGroup, string spentName, int spentValue) => Game.isSpentGoldSuccess = false;

    public void LogFBReceiveGold(GoldReceivedSource from, int value) { }

    public bool maybeCheatUser_ReceiveGolds(GoldReceivedSource from, int inputValue) => inputValue > (int)from;

    public void LogFBInviteFBFriends(int numfriendInvited) { }
}
