namespace QProject;

// Watch over the lendable boosts.
public sealed partial class TrackingManager
{
    /// <summary>A lendable boost was gained or lost.</summary>
    public void BoostItemMonitor(string action, string boostname, string reason) { }

    /// <summary>What happened to a lendable boost up to its loss.</summary>
    public void LogFBBoostItemProblem(string desc) { }
}
