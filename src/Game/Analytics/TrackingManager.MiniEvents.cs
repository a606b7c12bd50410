namespace QProject;

// What both live events report, and the mini events around the crossbow. The caller names the event.
public sealed partial class TrackingManager
{
    public void LazyEvent_ClaimMileStones(int milestoneLevel, string rewardName, string rewardNumber, string currentEventName,
        int currentEventCode, int currentEventForm, int currentEventMinigameId) { }

    public void LogFBLazyEventPurchase(LazyEventPackage package, int pumpkinReceive, float realPrice, string currentEventName,
        int currentEventCode, int currentEventForm, int currentEventMinigameId) { }

    public void LogFBLazyEventViewUI(string currentEventName, int currentEventCode, int currentEventForm, int currentEventMinigameId) { }

    public void LogFBLazyEventGotoMiniGame(string currentEventName, int currentEventCode, int currentEventForm,
        int currentEventMinigameId) { }

    public void LogFBLazyEventStartMiniGameBattle(string currentEventName, int currentEventCode, int currentEventForm,
        int currentEventMinigameId) { }

    public void LogFBLazyEventEndMiniGameBattle(string currentEventName, int currentEventCode, int currentEventForm,
        int currentEventMinigameId, int totalPointReceive) { }

    public void LogFBLazyEventBuyTicket(string currentEventName, int currentEventCode, int currentEventForm, int currentEventMinigameId,
        int spentGolds, int ticketReceive, bool buyTicketSuccess, string failReason) { }

    public void LogFBLazyEventOpenLootbox(string currentEventName, int currentEventCode, int currentEventForm, int currentEventMinigameId,
        string lootboxType, int zombieRequired) { }

    public void LogFBLazyEventBulleyesShotTarget(string currentEventName, int currentEventCode, int currentEventForm,
        int currentEventMinigameId, string colorOfTargetToShot) { }
}
