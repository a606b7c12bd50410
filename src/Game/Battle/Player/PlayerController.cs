using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// The player in a battle: view, hands, health, and everything that can be thrown or cast. The
/// player stands at fixed positions and turns.
/// </summary>
public sealed partial class PlayerController : Component
{
    const int StartMana = 25, PreloadedExplosions = 5;

    public GunController? gun;
    public ArmorController? armor;

    /// <summary>Shakes the camera.</summary>
    public CameraAnim? cameraAnim;
    public Camera? mainCamera;

    /// <summary>The hands that hold the gun.</summary>
    public Transform? hand;

    /// <summary>An optional marker, which is always hidden in the fight at home.</summary>
    public Transform? indicator;

    /// <summary>The last action of the player. Zombies handle the hits of some actions differently.</summary>
    [Runtime] public LastAction lastAct;

    /// <summary>Number of multi-kills, including mega kills.</summary>
    [Runtime] public int countMultiMegaKill;

    protected override void OnFirstFrame()
    {
        if (mainCamera == null)
            mainCamera = Game.Mode.HasFreeCamera ? GetComponentInChildren<Camera>() : Camera.Main;
        if (GetComponent<RigidBody>() is { } body)
            body.FreezesRotation = true;
        if (gun == null)
            gun = GetComponentInChildren<GunController>();
        InitAbilities();
        destinationRot = Transform.Rotation;
    }

    /// <summary>Called when the battle begins.</summary>
    public void Init()
    {
        EffectPoolManager.instance.InitEff(strExplosionMiniGrenades, PreloadedExplosions);
        ApplyPositionLimits();
        RefreshHpAndMp();
        gun.OrNull()?.Init(DataPlayerDefault.Default_SlotEqui1, first: true);
        armor.OrNull()?.Init();
        regTimeCounter = Clock.RealTime;
        pointStandOnScene = FindPointStandOnScene();
        lightningShow.OrNull()?.Transform.SetParent(null);
        dameTake = 0;
        (pow, powed) = (false, false);
        destinationRot = Transform.Rotation;
        DailyQuestManager.ShootBeforeRage = DailyQuestManager.ShootWhileRage = false;
        canBeRotated = true;
        if (!Game.Mode.HasFreeCamera)
            StartRoutine(AlwaysRotateObject());
        timeImmortal = Server.respawnTimeImmortal;
    }

    /// <summary>Resets the player for a replay of the same battle.</summary>
    public void Replay()
    {
        StopRoutine(nameof(AlwaysRotateObject));
        Init();
        if (pointStandOnScene is not { } grid)
            return;
        grid.Replay();
        UpdateMainPlayerStand(grid.GetPosStandByIndex(lineStand, columStand));
    }

    protected override void OnFrame()
    {
        UpdateState();
        Regenerate();
        UpdateAbilities();
    }

    public void Fire(bool isFirstTime, Action? callbackEvent)
    {
        if (currentPlayerState != ePlayerState.Dead)
            gun.OrNull()?.Fire(isFirstTime, callbackEvent);
        if (pow)
            DailyQuestManager.ShootWhileRage = true;
        else
            DailyQuestManager.ShootBeforeRage = true;
    }

    /// <summary>
    /// The point from which the gun in hand aims. A crossbow aims from its own position, beside the camera.
    /// How far it is in front of the camera is ignored, because it moves when the view turns, so that the
    /// view would never settle on a near target.
    /// </summary>
    public Vector3 AimOrigin
    {
        get
        {
            if (gun.OrNull() is not { gunID: (int)GunInfos.GUNID.Crossbow_001, directionLineForCrossbow: { } line })
                return Transform.Position;
            var (bow, forward) = (line.Transform.Position, Transform.Forward);
            return bow - Vector3.Dot(bow - Transform.Position, forward) * forward;
        }
    }
}
