namespace QProject;

// Watch over the lendable boosts.
public sealed partial class TrackingManager
{
    /// <summary>A lendable boost was gained or lost.</summary>
    public void BoostItemMonitor(string action, string boostname, string reason) => Send(FBEvent.BOOSTITEM_MONITOR, new()
    {
        "UserID",
        { "Action", action },
        { "BoostName", boostname },
        { "Reason", reason },
    });

    /// <summary>What happened to a lendable boost up to its loss.</summary>
    public void LogFBBoostItemProblem(string desc) => Send(FBEvent.BOOSTITEM_DEBUGGING, new() { "UserID", { "Flow", desc } });
}
