namespace QProject;

// The weekly event.
public sealed partial class TrackingManager
{
    public enum TOKEN_RECEIVESOURCE { BATTLE = 0, QUEST = 1, IAPSHOP = 2, GIFTCODE = 3 }

    public void LazyEvent_OpenCrate(LazyEventCrate crate, int pumpkinCost, int goldReceive, bool haveRewardIsMagnum, bool haveRewardIsAS50) { }

    public void LogFBLazyEventQuestComplete(int questID, int objId, int rewardPumpkins, int numQuestFinished) { }

    public void LogFBLazyEventQuestGetBigReward(int pumpkinsReceived, int numQuestFinished) { }

    public void LogFBWeeklyEventReceiveTokens(int tokenAmount, TOKEN_RECEIVESOURCE source) { }

    public void LogFBCrossbowEventReceiveTokens(int miniGameId, int tokenAmount, TOKEN_RECEIVESOURCE source) { }

    public void LogFBLazyEventReceiveTokens(string currentEventType, string currentEventName, int currentEventCode, int currentEventForm,
        int tokenReceived, TOKEN_RECEIVESOURCE receiveSource) { }
}
