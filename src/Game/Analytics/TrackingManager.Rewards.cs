namespace QProject;

public sealed partial class TrackingManager
{
    /// <summary>Where gold came from.</summary>
    public enum GoldReceivedSource { ENDLESS_MISSION = 500, NORMAL_MISSION_WIN = 1000 }

    public void LogFBReceiveGold(GoldReceivedSource source, int amount) { }
}
