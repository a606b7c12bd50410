using Morvane.Engine;

namespace QProject;

/// <summary>The rules of the live event.</summary>
public sealed partial class LazyEventController : Component
{
    const int ChallengeBoss = 32609;

    /// <summary>Points for a kill in the boss challenge.</summary>
    public int GetFrankensteinScoreByKillZombie(int zombieId) => zombieId == ChallengeBoss ? 10 : 1;

    /// <summary>Whether the server's event is on by the server's clock.</summary>
    public bool isValidEventTime()
    {
        var server = SingletonMono<ServerConfigManager>.instance;
        return server.isSpecEventValid && server.endSpecEvent.ToFileTime() > server.lServerTime;
    }

    public bool isValidEventTimeAndDownloadDone() => isValidEventTime() && BundleUtil.IsLoadFromBundle();

    /// <summary>The same for the trial of the crossbow.</summary>
    public bool isValidMonkeyEventTimeAndDownloadDone() =>
        SingletonMono<ServerConfigManager>.instance.isMonkeyEventValid && BundleUtil.IsLoadFromMonkeyEventBundle();
}
