using Morvane.Engine;

namespace QProject;

// Reports of both live events, and of the mini games in the crossbow trial. The caller passes the name of the event.
public sealed partial class TrackingManager
{
    static ReportValues CreateEventValues(string name, int code, int form, int miniGame) => new()
    {
        { "EventName", name },
        { "EventCode", code },
        { "EventForm", form },
        { "MinigameId", miniGame },
    };

    /// <summary>Number of pieces that the player has of the skin from the crossbow trial.</summary>
    static int SkinPieceCount => Game.GetCurrentSkinPiece(EventStatics.monkeyEventGunName, EventStatics.monkeyEventSkinId);

    static int TicketCount => EventGunTrial.curuserData?.ticket ?? 0;

    public void LazyEvent_ClaimMileStones(int milestoneLevel, string rewardName, string rewardNumber, string currentEventName,
        int currentEventCode, int currentEventForm, int currentEventMinigameId) => Send(FBEvent.LAZY_EVENT_CLAIM_MILESTONE, new()
    {
        CreateEventValues(currentEventName, currentEventCode, currentEventForm, currentEventMinigameId),
        "UserID", "UserLevel", "NRUABType", "NRUNewMissionBalanceABType", "UserVersion", "UserGolds", "UserCash",
        { "TokensRemain", Record.lazyEventTokens },
        { "IsPayingUserEvent", Record.isLazyEventPaidUser },
        { "MilestoneLevel", milestoneLevel },
        { "RewardName", rewardName },
        { "RewardNumber", rewardNumber },
        { "CurrentEventSkinPiece", SkinPieceCount },
    });

    /// <param name="realPrice">US dollars.</param>
    public void LogFBLazyEventPurchase(LazyEventPackage package, int pumpkinReceive, float realPrice, string currentEventName,
        int currentEventCode, int currentEventForm, int currentEventMinigameId) => Send(FBEvent.LAZY_EVENT_PURCHASE, new()
    {
        CreateEventValues(currentEventName, currentEventCode, currentEventForm, currentEventMinigameId),
        "UserID",
        progress,
        { "LazyPackage", package.ToString() },
        { "TokensReceived", pumpkinReceive },
        { "RealPrice", realPrice },
        { "CurrentEventSkinPiece", SkinPieceCount },
    }, realPrice);

    public void LogFBLazyEventViewUI(string currentEventName, int currentEventCode, int currentEventForm, int currentEventMinigameId) =>
        SendStep(FBEvent.LAZY_EVENT_VIEW_UI, CreateEventValues(currentEventName, currentEventCode, currentEventForm, currentEventMinigameId));

    public void LogFBLazyEventGotoMiniGame(string currentEventName, int currentEventCode, int currentEventForm, int currentEventMiniGameId) =>
        SendStep(FBEvent.LAZY_EVENT_GOTO_MINIGAME, CreateEventValues(currentEventName, currentEventCode, currentEventForm, currentEventMiniGameId));

    public void LogFBLazyEventStartMiniGameBattle(string currentEventName, int currentEventCode, int currentEventForm, int currentEventMiniGameId) =>
        SendStep(FBEvent.LAZY_EVENT_START_MINIGAME_BATTLE, CreateEventValues(currentEventName, currentEventCode, currentEventForm, currentEventMiniGameId));

    public void LogFBLazyEventEndMiniGameBattle(string currentEventName, int currentEventCode, int currentEventForm,
        int currentEventMinigameId, int totalPointReceive)
    {
        string key = string.Join('_', currentEventName, SavedText.Format(currentEventCode), SavedText.Format(currentEventMinigameId));
        int battles = Preferences.GetInt(key) + 1;
        Preferences.SetInt(key, battles);
        SendStep(FBEvent.LAZY_EVENT_END_MINIGAME_BATTLE, new()
        {
            CreateEventValues(currentEventName, currentEventCode, currentEventForm, currentEventMinigameId),
            { "EventBattleCounter", battles },
        }, new() { { "TotalEventPointReceive", totalPointReceive } });
    }

    public void LogFBLazyEventBuyTicket(string currentEventName, int currentEventCode, int currentEventForm, int currentEventMiniGameId,
        int spentGolds, int ticketReceive, bool buyTicketSuccess, string failReason) => Send(FBEvent.LAZY_EVENT_BUY_TICKET, new()
    {
        CreateStepValues(CreateEventValues(currentEventName, currentEventCode, currentEventForm, currentEventMiniGameId)),
        CreateInventoryValues(),
        { "SpentGolds", spentGolds },
        { "TicketReceive", ticketReceive },
        { "BuySuccess", buyTicketSuccess },
        { "BuyFailReason", failReason },
    });

    public void LogFBLazyEventOpenLootbox(string currentEventName, int currentEventCode, int currentEventForm, int currentEventMiniGameId,
        string lootBoxType, int zombieRequired) => Send(FBEvent.LAZY_EVENT_OPEN_LOOT_BOX, new()
    {
        CreateStepValues(CreateEventValues(currentEventName, currentEventCode, currentEventForm, currentEventMiniGameId)),
        { "LootboxType", lootBoxType },
        { "ZombieRequired", zombieRequired },
        { "CurrentEventSkinPiece", SkinPieceCount },
        { "CurrentTicket", TicketCount },
    });

    public void LogFBLazyEventBulleyesShotTarget(string currentEventName, int currentEventCode, int currentEventForm,
        int currentEventMinigameId, string colorOfTargetToShot) => Send(FBEvent.LAZY_EVENT_SHOT_TARGET, new()
    {
        CreateStepValues(CreateEventValues(currentEventName, currentEventCode, currentEventForm, currentEventMinigameId)),
        { "ColorOfTargetCircle", colorOfTargetToShot },
        { "CurrentTicket", TicketCount },
    });

    static void SendStep(string name, ReportValues eventValues, ReportValues? moreValues = null) =>
        Send(name, new() { CreateStepValues(eventValues), moreValues ?? [], CreateInventoryValues() });

    /// <summary>Returns the first values of all reports about a mini game.</summary>
    static ReportValues CreateStepValues(ReportValues eventValues) => new()
    {
        eventValues,
        "UserID",
        { "EventId", EventStatics.currentEventLogName },
        progress,
    };

    static ReportValues CreateInventoryValues() => new()
    {
        { "CurrentEventSkinPiece", SkinPieceCount },
        { "CurrentTicket", TicketCount },
        { "TicketBuyTime", EventGunTrial.curuserData?.buytime ?? 0 },
    };
}
