using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// The battle that is fought: it turns a mission into waves, sends them in, keeps count, and decides when it is over. Each duty
/// has a file of its own.
/// </summary>
public sealed partial class Gameplay : SingletonMono<Gameplay>
{
    /// <summary>Where zombies are that nobody shall see.</summary>
    public static readonly Vector3 ZOMBIE_HIDDEN_PLACE = new(1000);

    /// <summary>The places where zombies enter, by their number.</summary>
    public Transform[] zombieSpawnPoints = [];

    /// <summary>Where a boss who walks comes in.</summary>
    public int bossEntrance;

    /// <summary>Templates that the scene wants besides its own objects.</summary>
    public string[] missingComponent = [];

    /// <summary>Smoke out of which zombies come in the fight at home. The third has the effects below it.</summary>
    public SceneObject? Smoke1, Smoke2, Smoke3;

    // Of the whole battle, for achievements and the result.
    [Runtime] public bool IsShoted, isAttacked, isPlayerLowHP;
    [Runtime] public int numberOfShootedAmmo, numberOfShootedAmmoOnZombie, CounterHeadShotPerBattle, CountPlayerBehit;

    /// <summary>Zombies that died of something else than their head.</summary>
    [Runtime] public int deadByShotBody;
    [Runtime] public List<int> listGunFireInBattle = [];

    /// <summary>No shot has missed.</summary>
    public bool IsFullAccuracy => numberOfShootedAmmoOnZombie >= numberOfShootedAmmo;

    // Since the last shot, ability or reload.
    [Runtime] public ushort CountZBDeadAtOneShot, CountZBDeadAtOneSkill;
    [Runtime] public int CountZBDeadAtOneReload;

    /// <summary>Whose heads the last shot went through: each once, with however many pellets.</summary>
    [Runtime] public HashSet<ZombieBase> ZBHeadShotAtOneShot = [];

    /// <summary>Where the last shot of a sniper is: 1 in the air, 2 hitting, 3 after that; -1 when there is none.</summary>
    [Runtime] public int playingLastShotSniperStep = -1;

    internal bool IsLastShotShown => playingLastShotSniperStep != -1;

    internal bool IsLastShotFlying => playingLastShotSniperStep == 1;

    /// <summary>What comes of a hit has to wait: for a sniper's bullet, or for a player who has paused in the very frame of it.</summary>
    internal bool HoldsHitsBack => IsLastShotFlying || Game.gameCurState == GameState.GAME_STATE_IGM;

    /// <summary>Revives that are left in the endless mode.</summary>
    [Runtime] public int remainReviveTimeEndless = 1;

    /// <summary>The next waves of a mode without an end are being made.</summary>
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
        Game.fought = null;
        TakeZombiesAlong();
    }

    /// <summary>
    /// Their pools outlast the place. Who leaves in the middle of a battle, as developers do, has more come in while the next one is
    /// read; and whom they have hidden shows again.
    /// </summary>
    static void TakeZombiesAlong()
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

    /// <summary>The factor on everything that the battle pays.</summary>
    public ushort GetBiasReward() => currBattle?.biasReward ?? 1;

    public int GetCurrentWave() => currWaveBattle;

    /// <summary>What a gun has sent flying has met a zombie: its shot was a hit, however many it meets after that.</summary>
    public void CountHitOnce(ref bool isCounted)
    {
        numberOfShootedAmmoOnZombie += isCounted ? 0 : 1;
        isCounted = true;
    }

    /// <summary>Health left at which the player may rage.</summary>
    public int GetPowDamageReceived() => currBattle?.powDamageReceived ?? 0;

    /// <summary>Hit points of what bosses and scientists throw.</summary>
    public int GetHealthStone() => currBattle?.HealthStone ?? 0;
}
