using Morvane.Engine;

namespace QProject;

public sealed partial class QSystem
{
    static readonly string[] clearedKeys =
    [
        "udid", "fbid", "twid", "ggid", "purchasedMoney", "userType", "isLoginGoogle", "isSynchonized", "gameMoney", "payMoney",
        "tapjoyMoney", "level", "XP", "grenadesCount", "aidKitCount", "curLevelBossMission", "inventory", "equipedItems",
        "dicMission", "armor", "_curArmor", "inventoryBoostItem", "listAchievementId", "currAchievementData",
        "currAchievementActive", "currQuestMission", "levelQuestMission", "questMissionData", "currSkull", "questReceivedStatus",
        "questLoopCount", "achievementLoopCount", "lastTimeOpenPromoPack", "lastTimeWaitPromoPack", "lastTimeOpenSpecialPack",
        "lastTimeFreeSpin", "remainFreeSpinTime", "playBatleTime", "isShowingPromoPack", "curPromo", "watchedVideoCount",
        "boughtPromoPack", "boughtMoneyCount", "boughtLimitedPacks", "serverTimeStartDailyPacks", "localTimeStartDailyPacks",
        "localTimeLastDailyPacks", "isFirstPurchase", "playFreeSpinTime", "langUse2", "countryCode2", "dayFirstGetGift",
        "curGiftGot", "isRate5OK", "isReceiveGoldLiked", "isFirstInvited", "isReceiveGoldInvited", "numPeopleInvited",
        "dayGetFreeFB", "usedGiftCode", "SessionId", "IsFirstIAPSession", "NumberOf100Pack", "NumberOf50Pack", "SkipTracking",
        "playingTimeInMin", "playingTimeInDay", "playingSession", "playingFailed", "enterGiftCodeFailed", "realTimeLockGiftCode",
        "triggerInterstitialAdsStart",
    ];

    /// <summary>
    /// Clears the player's progress, so that the next start is that of a new player.
    /// Options and progress in events are kept.
    /// </summary>
    public void ClearDataLocal()
    {
        foreach (string key in clearedKeys)
            Preferences.Delete(key);
        InitDataPlayerDefault();
        Trace.Event("record", $"cleared");
    }

    public void ClearData() => ClearDataLocal();
}
