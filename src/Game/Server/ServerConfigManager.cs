using Morvane.Engine;

namespace QProject;

/// <summary>What the game's server says about time, events and offers; the defaults stand while it does not answer.</summary>
public sealed partial class ServerConfigManager : SingletonMono<ServerConfigManager>
{
    /// <summary>A server time has been received in this run.</summary>
    public bool HaveServerTime;
    /// <summary>The received time as a file time; the device's own before that.</summary>
    public long lServerTimeFromStartUp;
    /// <summary>Real time since the start at which it was received.</summary>
    public float fTimeFromGetServerTime;

    // Revives in battle: the first price, what each further one adds, the highest, and what they bring
    public int battleRespawnPrice = 10, battleRespawnIncreaseDelta = 10, battleRespawnMax = 100;
    public bool isReSpawnUsingGrenades;
    /// <summary>Seconds.</summary>
    public float respawnTimeImmortal = 8;

    /// <summary>The dead do not bleed like the living.</summary>
    public bool IsAlienBlood = true;

    public bool isSpecEventValid;
    public DateTime endSpecEvent;

    /// <summary>The server's clock as a file time, in whole seconds since it was last received.</summary>
    public long lServerTime =>
        lServerTimeFromStartUp + (long)(Clock.RealTime - fTimeFromGetServerTime) * TimeSpan.TicksPerSecond;

    protected override void OnCreated() => lServerTimeFromStartUp = Clock.LocalNow.ToFileTime();
}
