using Morvane.Engine;

namespace QProject;

/// <summary>
/// The settings from the game's server for time, events and offers. The default values apply until it responds.
/// </summary>
public sealed partial class ServerConfigManager : SingletonMono<ServerConfigManager>
{
    // Revives in battle: the first price, the increase per revive, the highest price,
    // and whether a revive also throws a grenade
    public int battleRespawnPrice = 10, battleRespawnIncreaseDelta = 10, battleRespawnMax = 100;
    public bool isReSpawnUsingGrenades;
    /// <summary>Seconds of invulnerability after a revive.</summary>
    public float respawnTimeImmortal = 8;

    // Videos: whether one may revive the player; factors on rewards by the time since the last video; seconds between free
    // spins; pairs of a probability in percent and gold
    public bool IsShowReviveVideoAds = true;
    [Runtime] public List<AdsRule> adsRewardRules = [];
    public int[] adsCasinoRules = [0, 0, 0, 60, 180, 1800];
    public int[] freeGoldAdsRule = [100, 1];

    /// <summary>Whether zombies have green blood instead of red.</summary>
    public bool IsAlienBlood = true;
    /// <summary>Whether the player has green blood instead of red.</summary>
    public bool IsPlayerBeHitAlienBlood;
}
