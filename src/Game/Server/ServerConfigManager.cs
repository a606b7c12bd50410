namespace QProject;

/// <summary>What the game's server says about time, events and offers; the defaults stand while it does not answer.</summary>
public sealed partial class ServerConfigManager : SingletonMono<ServerConfigManager>
{
    // Revives in battle: the first price, what each further one adds, the highest, and what they bring
    public int battleRespawnPrice = 10, battleRespawnIncreaseDelta = 10, battleRespawnMax = 100;
    public bool isReSpawnUsingGrenades;
    /// <summary>Seconds.</summary>
    public float respawnTimeImmortal = 8;

    /// <summary>The dead do not bleed like the living.</summary>
    public bool IsAlienBlood = true;

    public bool isSpecEventValid;
    public DateTime endSpecEvent;
}
