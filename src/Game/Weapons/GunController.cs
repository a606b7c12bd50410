using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// The gun in the player's hands. Each file of this class has one task: GunController.cs holds the state and the frame
/// update, the others hands, clips, loading, firing, reloading, spread, scope, effects, damage, and the sniper's final
/// shot.
/// </summary>
[FrameOrder(FrameOrders.Gun)]
public sealed partial class GunController : Component
{
    const int Sniper = (int)GunInfos.GUNID.Sniper_AWM, Crossbow = (int)GunInfos.GUNID.Crossbow_001;

    /// <summary>Impact effects, for scenes that have none of their own.</summary>
    const string Impacts = "Prefab/Player/Impacts";

    /// <summary>The muzzle, where flashes and projectiles start. It is attached to the gun in hand.</summary>
    public SceneObject? obFire;

    /// <summary>The crossbow's aiming line.</summary>
    public SceneObject? directionLineForCrossbow;

    // The gun in hand
    [Runtime] public int gunID;
    [Runtime] public int level;

    /// <summary>The gun's stats at the level that the player owns.</summary>
    [Runtime] public UpgradeWeaponRecord? gunConfig;

    /// <summary>Milliseconds between two shots.</summary>
    [Runtime] public int fireRate;
    [Runtime] public int clipSize;

    /// <summary>Chance from 0 to 1 that a shot freezes the zombies that it hits.</summary>
    [Runtime] public float iceBulletPercent;

    /// <summary>Whether the gun keeps firing while the trigger is held.</summary>
    [Runtime] public bool canHoldFire;

    /// <summary>The slot of the gun; -1 before the first one.</summary>
    [Runtime] public int curGunIndex = -1;

    /// <summary>Bullets in the magazine of every gun of this battle.</summary>
    [Runtime] public Dictionary<int, int> dicCurBullet = [];

    /// <summary>
    /// Set when the number of bullets has changed. The battle screen displays the new number and resets the flag.
    /// </summary>
    [Runtime] public bool isChangeBulletNum;

    /// <summary>A shot was fired. The next frame resolves what it hits.</summary>
    [Runtime] public bool fireEventStarted;

    /// <summary>The result is shown, or the battle is being left. Guns no longer fire or reload.</summary>
    [Runtime] public bool isEndBattle;

    /// <summary>Number of gun changes in this battle, for the analytics.</summary>
    [Runtime] public int inBattleChangeGunCounter;

    /// <summary>The far end of the last shot.</summary>
    [Runtime] public Vector3 lastTargetPoint;

    /// <summary>Bullets in the magazine.</summary>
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
        fieldOfView = curFieldOfView = PlayerCamera?.FieldOfView ?? 0;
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
            ReloadAutomatically();
        if (needLoadGun && Clock.RealTime - timeDelayLoadGun > LoadDelay)
            EquipNextGun();
        UpdateArrow();
        UpdateZoomSlider();
        UpdateZoom();
    }
}
