namespace QProject;

// Reports about lendable boosts, to find errors.
public sealed partial class TrackingManager
{
    /// <summary>Reports that a lendable boost was received or lost.</summary>
    public void BoostItemMonitor(string action, string boostname, string reason) => Send(FBEvent.BOOSTITEM_MONITOR, new()
    {
        "UserID",
        { "Action", action },
        { "BoostName", boostname },
        { "Reason", reason },
    });

    /// <summary>Reports the history of a lendable boost up to its loss.</summary>
    public void LogFBBoostItemProblem(string desc) => Send(FBEvent.BOOSTITEM_DEBUGGING, new() { "UserID", { "Flow", desc } });
}
