using Morvane.Engine;

namespace QProject;

/// <summary>What the game's server says about time, events and offers; the defaults stand while it does not answer.</summary>
public sealed partial class ServerConfigManager : SingletonMono<ServerConfigManager>
{
    // Revives in battle: the first price, what each further one adds, the highest, and what they bring
    public int battleRespawnPrice = 10, battleRespawnIncreaseDelta = 10, battleRespawnMax = 100;
    public bool isReSpawnUsingGrenades;
    /// <summary>Seconds.</summary>
    public float respawnTimeImmortal = 8;

    // Videos: one may revive; how much more a long watcher gets; seconds between those for a free spin; pairs of a chance and gold
    public bool IsShowReviveVideoAds = true;
    [Runtime] public List<AdsRule> adsRewardRules = [];
    public int[] adsCasinoRules = [0, 0, 0, 60, 180, 1800];
    public int[] freeGoldAdsRule = [100, 1];

    /// <summary>The dead do not bleed like the living.</summary>
    public bool IsAlienBlood = true;
    /// <summary>The player does not bleed like the living.</summary>
    public bool IsPlayerBeHitAlienBlood;
}
