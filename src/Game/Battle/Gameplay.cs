using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// The current battle: creates waves from a mission, spawns them, keeps count, and decides when the
/// battle is over. Each duty has its own file.
/// </summary>
public sealed partial class Gameplay : SingletonMono<Gameplay>
{
    /// <summary>Position of zombies that must not be seen.</summary>
    public static readonly Vector3 ZOMBIE_HIDDEN_PLACE = new(1000);

    /// <summary>The spawn points, by their number.</summary>
    public Transform[] zombieSpawnPoints = [];

    /// <summary>Index of the spawn point for a boss that walks.</summary>
    public int bossEntrance;

    /// <summary>Paths of templates that the scene needs in addition to its own objects.</summary>
    public string[] missingComponent = [];

    /// <summary>
    /// Smoke that hides where zombies appear in the fight at home. Only the third object is ever shown; its effects are its
    /// children.
    /// </summary>
    public SceneObject? Smoke1, Smoke2, Smoke3;

    /// <summary>Whether the player is close to death now.</summary>
    [Runtime] public bool isPlayerLowHP;

    /// <summary>Number of attacks that have hit the player, since the last offer of a revive.</summary>
    [Runtime] public int CountPlayerBehit;

    /// <summary>Whether the player has fired a shot, and whether the player was hit.</summary>
    [Runtime] public bool IsShoted, isAttacked;

    /// <summary>Number of shots in the battle, of shots that have hit a zombie, and of headshots.</summary>
    [Runtime] public int numberOfShootedAmmo, numberOfShootedAmmoOnZombie, CounterHeadShotPerBattle;

    /// <summary>Number of kills that were not headshots.</summary>
    [Runtime] public int deadByShotBody;

    /// <summary>Ids of the guns that have fired.</summary>
    [Runtime] public List<int> listGunFireInBattle = [];

    /// <summary>Whether no shot has missed.</summary>
    public bool IsFullAccuracy => numberOfShootedAmmoOnZombie >= numberOfShootedAmmo;

    /// <summary>Number of kills since the last shot, and since the last use of an ability.</summary>
    [Runtime] public ushort CountZBDeadAtOneShot, CountZBDeadAtOneSkill;

    /// <summary>Number of kills since the last reload.</summary>
    [Runtime] public int CountZBDeadAtOneReload;

    /// <summary>Zombies whose head was hit by the last shot. Each counts once, however many pellets hit.</summary>
    [Runtime] public HashSet<ZombieBase> ZBHeadShotAtOneShot = [];

    /// <summary>The steps in which a sniper's last shot is shown.</summary>
    internal const int NoLastShot = -1, LastShotFlying = 1, LastShotHitting = 2, AfterLastShot = 3;

    /// <summary>The current step while a sniper's last shot is shown; <see cref="NoLastShot"/> if none is.</summary>
    [Runtime] public int playingLastShotSniperStep = NoLastShot;

    internal bool IsLastShotShown => playingLastShotSniperStep != NoLastShot;

    internal bool IsLastShotFlying => playingLastShotSniperStep == LastShotFlying;

    /// <summary>
    /// Whether the consequences of hits have to wait: for a sniper's last bullet, or because
    /// the player has paused in the same frame.
    /// </summary>
    internal bool ShouldDelayHits => IsLastShotFlying || Game.gameCurState == GameState.GAME_STATE_IGM;

    /// <summary>Number of revives left in the endless mode.</summary>
    [Runtime] public int remainReviveTimeEndless = 1;

    /// <summary>Whether the next waves of an open-ended mode are being created.</summary>
    [Runtime] public bool isLoadingEndlessWave, isLoadingARWave;

    protected override void OnCreated()
    {
        InitMissingComponent();
        Game.Init();
        if (IsDecorated)
            LoadDecor((int)Game.curSceneID);
    }

    protected override void OnRemoved()
    {
        if (!QSystem.IsInstanceValid())
            return;
        Game.playedMode = null;
        ClearZombiePools();
    }

    /// <summary>
    /// Empties the pools of zombies, which outlive the scene. If a battle is left midway, as developers can do, more zombies
    /// spawn while the next scene loads. Also shows zombies again that developers have hidden.
    /// </summary>
    static void ClearZombiePools()
    {
        Game.zombilePool.OrNull()?.ClearPool();
        Game.zombilePool.OrNull()?.SceneObject.SetActive(true);
        Game.explorerPool.OrNull()?.Clear();
    }

    public void InitMissingComponent()
    {
        foreach (string path in missingComponent)
            if (path != "")
                Resources.Template(path)?.Create();
    }

    public BattleConfig? GetBattleConfig() => currBattle;

    /// <summary>Factor on all rewards of the battle.</summary>
    public ushort GetBiasReward() => currBattle?.biasReward ?? 1;

    public int GetCurrentWave() => currWaveBattle;

    /// <summary>
    /// Called when a projectile has hit a zombie. Counts its shot as one hit, however many zombies it hits after that.
    /// </summary>
    public void CountHitOnce(ref bool isCounted)
    {
        numberOfShootedAmmoOnZombie += isCounted ? 0 : 1;
        isCounted = true;
    }

    /// <summary>
    /// The rage meter is full when the player has taken enough damage to drop from full health to this value. 0 if there is
    /// no rage.
    /// </summary>
    public int GetPowDamageReceived() => currBattle?.powDamageReceived ?? 0;

    /// <summary>Hit points of the objects that bosses and scientists throw.</summary>
    public int GetHealthStone() => currBattle?.HealthStone ?? 0;
}
