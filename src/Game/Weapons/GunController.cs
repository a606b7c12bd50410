using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// The gun in the player's hands. Each part of this class has one duty: the record and the frame here, then hands, clips,
/// loading, firing, reloading, spread, scope, effects, damage, and the sniper's last shot.
/// </summary>
[FrameOrder(FrameOrders.Gun)]
public sealed partial class GunController : Component
{
    const int Sniper = (int)GunInfos.GUNID.Sniper_AWM, Crossbow = (int)GunInfos.GUNID.Crossbow_001;

    /// <summary>What shots leave in the scene, unless the scene has its own.</summary>
    const string Impacts = "Prefab/Player/Impacts";

    /// <summary>What the muzzle and everything that leaves it come from. It hangs on the gun in hand.</summary>
    public SceneObject? obFire;

    /// <summary>Where the crossbow's arrows will fly.</summary>
    public SceneObject? directionLineForCrossbow;

    // The gun in hand
    [Runtime] public int gunID;
    [Runtime] public int level;

    /// <summary>The gun's numbers at the level that the player owns.</summary>
    [Runtime] public UpgradeWeaponRecord? gunConfig;

    /// <summary>Milliseconds between two shots.</summary>
    [Runtime] public int fireRate;
    [Runtime] public int clipSize;

    /// <summary>Chance from 0 to 1 that a shot freezes whom it hits.</summary>
    [Runtime] public float iceBulletPercent;

    /// <summary>The gun's trigger may be held.</summary>
    [Runtime] public bool canHoldFire;

    /// <summary>The slot that it was taken from; -1 before the first.</summary>
    [Runtime] public int curGunIndex = -1;

    /// <summary>Bullets in the magazine of every gun of this battle.</summary>
    [Runtime] public Dictionary<int, int> dicCurBullet = [];

    /// <summary>For the battle screen, which shows the number anew and takes this back.</summary>
    [Runtime] public bool isChangeBulletNum;

    /// <summary>A shot has left the gun; the next frame says whom it hit.</summary>
    [Runtime] public bool fireEventStarted;

    /// <summary>The result is shown, or the battle is being left: nobody fires or loads any more.</summary>
    [Runtime] public bool isEndBattle;
    [Runtime] public int inBattleChangeGunCounter;

    /// <summary>The far end of the last shot.</summary>
    [Runtime] public Vector3 lastTargetPoint;

    [Runtime]
    public int curBullet
    {
        get => dicCurBullet.GetValueOrDefault(gunID);
        set
        {
            dicCurBullet[gunID] = value;
            isChangeBulletNum = true;
        }
    }

    public int GetCurGunIdx() => curGunIndex;

    public bool IsSniperGun() => gunID == Sniper;

    protected override void OnCreated()
    {
        if (ParticleEffects.instance == null)
            Resources.Template(Impacts)?.Create();
        spawnPool = FindTrailPool();
        LoadAllGun(Game.curBoostItemUsed[(int)BoostItems.IncreaseFireSpeed30]);
        if (SceneObject.Find("Eff_BulletTrail") is { } trail && obFire != null)
            trail.Transform.SetParent(obFire.Transform, keepWorld: false);
        camIsPlaying = CameraAnimationShake.OrNull()?.GetComponent<CameraAnim>();
        fieldOfView = curFieldOfView = Eye?.FieldOfView ?? 0;
        sensitivity = Game.GetSensitivity();
        BattleScreen?.SetZoomValue(0);
    }

    protected override void OnFrame()
    {
        if (LoadingManager.instance.GetLoadingScene() != SceneID.End)
            return;
        if (fireEventStarted)
        {
            BattleScreen?.FireDoneEvent();
            fireEventStarted = false;
            return;
        }
        FadeMuzzleLight();
        if (needUpdateAccuracy && Clock.RealTime - timeUpdateAccuracy > SpreadPause)
        {
            IncreaseAccuracy();
            needUpdateAccuracy = false;
        }
        if (curBullet < 1)
            ReloadByItself();
        if (needLoadGun && Clock.RealTime - timeDelayLoadGun > LoadPause)
            TakeNextGun();
        ShowArrow();
        UpdateZoomSlider();
        UpdateZoom();
    }
}
