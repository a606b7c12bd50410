namespace QProject;

// Live events.
public sealed partial class DeltaDNATrackingMng
{
    public void LazyEventViewUI(string currentEventName, int currentEventCode) { }

    public void LazyEventGotoMiniGame(string currentEventName, int currentEventCode, int miniGameId) { }

    public void LazyEventStartMiniBattle(string currentEventName, int currentEventCode, int miniGameId) { }

    public void LazyEventEndMiniBattle(string currentEventName, int currentEventCode, int minigameid, int totalPointReceive) { }

    public void LazyEventBuyTickets(string currentEventName, int currentEventCode, int miniGameId, int goldSpent, int ticketReceive,
        bool buyTicketSuccess, string failureReason)
    { }

    public void LazyEventOpenLootbox(string currentEventName, int currentEventCode, int miniGameId, string lootBoxType,
        int zombieRequired)
    { }

    public void LazyEventBulleyesShotTarget(string currentEventName, int currentEventCode, int miniGameId, string targetColour) { }
}
