using Morvane.Engine;

namespace QProject;

// The weekly event, and the tokens of both live events.
public sealed partial class TrackingManager
{
    const int MaxQuestReward = 60;

    public enum TOKEN_RECEIVESOURCE { BATTLE = 0, QUEST = 1, IAPSHOP = 2, GIFTCODE = 3 }

    static ReportValues CreateWeeklyEventValues() => new()
    {
        { "EventName", EventStatics.currentEventLogName },
        { "EventCode", EventStatics.currentEventCodeNumer },
        { "EventForm", (int)EventStatics.Form },
    };

    public void LazyEvent_OpenCrate(LazyEventCrate crate, int pumpkinCost, int goldReceive, bool haveRewardIsMagnum, bool haveRewardIsAS50)
    {
        int day = (Clock.LocalNow - EventStatics.s_mStartEventTime).Days;
        Send(FBEvent.LAZY_EVENT_OPEN_BOX, new()
        {
            CreateWeeklyEventValues(),
            "UserID", "UserLevel", "NRUABType", "NRUNewMissionBalanceABType", "UserVersion", "UserGolds", "UserCash",
            { "PumpkinsRemain", Record.lazyEventTokens },
            { "OpenCrateNormalCounter", Record.SilverBoxOpened },
            { "OpenCrateEpicCounter", Record.GoldenBoxOpened },
            { "IsPayingUserEvent", Record.isLazyEventPaidUser },
            { "CrateType", crate.ToString() },
            { "PumpkinsCost", pumpkinCost },
            { "RewardGoldReceived", goldReceive },
            { "RewardWithMagnum", haveRewardIsMagnum },
            { "MagnumReceiveDayCounter", haveRewardIsMagnum ? day : -1 },
            { "RewardWithAS50", haveRewardIsAS50 },
            { "AS50ReceiveDayCounter", haveRewardIsAS50 ? day : -1 },
        });
    }

    public void LogFBLazyEventQuestComplete(int questID, int objId, int rewardPumpkins, int numQuestFinished)
    {
        int plausibleAmount = FilterPlausible(rewardPumpkins, MaxQuestReward);
        Send(FBEvent.LAZY_EVENT_QUESTCOMPLETED, new()
        {
            CreateWeeklyEventValues(),
            customer,
            { "InputPumpkins", rewardPumpkins },
            { "PumpkinsReceive", plausibleAmount },
            { "QuestId", questID },
            { "QuestObjId", objId },
            { "NumQuestFinish", numQuestFinished },
        }, plausibleAmount);
    }

    /// <summary>
    /// Reports that all quests of the event are completed. The statistics add up the fixed reward, not the amount passed in.
    /// </summary>
    public void LogFBLazyEventQuestGetBigReward(int pumpkinsReceived, int numQuestFinished) => Send(FBEvent.LAZY_EVENT_QUEST_BIG_REWARDS, new()
    {
        CreateWeeklyEventValues(),
        customer,
        { "InputPumpkinsReward", pumpkinsReceived },
        { "RewardPumpkins", EventQuestManager.GOLD_FINISH_ALL_QUEST },
        { "NumQuestFinish", numQuestFinished },
    }, EventQuestManager.GOLD_FINISH_ALL_QUEST);

    public void LogFBWeeklyEventReceiveTokens(int tokenAmount, TOKEN_RECEIVESOURCE source) => LogFBLazyEventReceiveTokens("WEEKLY_EVENT",
        EventStatics.currentEventLogName, EventStatics.currentEventCodeNumer, (int)EventStatics.Form, tokenAmount, source);

    public void LogFBCrossbowEventReceiveTokens(int miniGameId, int tokenAmount, TOKEN_RECEIVESOURCE source) =>
        LogFBLazyEventReceiveTokens("CROSSBOW_EVENT", EventStatics.currentMonkeyEventLogName, EventStatics.currentMonkeyEventCodeNumer,
            miniGameId, tokenAmount, source);

    public void LogFBLazyEventReceiveTokens(string currentEventType, string currentEventName, int currentEventCode, int currentEventForm,
        int tokenReceived, TOKEN_RECEIVESOURCE receiveSource) => Send(FBEvent.LAZY_EVENT_RECEIVE_TOKENS, new()
    {
        { "EventType", currentEventType },
        { "EventName", currentEventName },
        { "EventCode", currentEventCode },
        { "EventForm", currentEventForm },
        "UserID", "UserRank", "UserVersion", "UserGolds", "UserCash", "PaidTimes", "Playing Minutes",
        { "TokenReceived", tokenReceived },
        { "TokenReceivedFrom", receiveSource.ToString() },
        { "IsServerTime", IsTimeFromServer() },
        { "TokenReceivedTime", GetNow() },
    });
}
