using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// The common zombie: it enters, walks to the player, perhaps over a ledge, strikes, and falls. It decides and moves in physics
/// steps, and is animated in frames. This half is its life from the start to the first step; the other says what it does then.
/// </summary>
public partial class ZombieWalk : ZombieWalkingBase
{
    /// <summary>How far above the feet the middle of its box is.</summary>
    const float BoxHeight = 1.05f;

    const string Feet = "Bip001/Bip001 Footsteps";

    Transform? feet;

    /// <summary>While it enters, its body is elsewhere than its object: the box goes with the feet.</summary>
    [Runtime] public bool isUpdateColliderWhenAppear;

    public override ZombieModel ZOMBIE_TYPE => ZombieModel.Homeless;

    public override float AGENT_HEIGHT => 2;

    public override float AGENT_RADIUS => zombieEquipment is { hasShield: true } || navAgent is { Enabled: true, Speed: > 2.5f } ? 0.4f : 0.3f;

    public override int AGENT_PRIORITY => 50;

    public override void CacheStateManager() => SetStateManager<ZombieWalkStateManager>();

    Vector3 FeetPosition => (feet ??= Transform.Find(Feet))?.Position ?? Transform.Position;

    BoxCollider? Box => OwnCollider as BoxCollider;

    public override void UpdateInit()
    {
        switch (initZombieState)
        {
            case InitState.INIT_STEP_SUB_1:
                (isDeadImmediate, misspart, numOfDeadPart, moveSpeed) = (false, ZombiePart.None, 0, 1);
                initZombieState = InitState.INIT_STEP_SUB_2;
                break;
            case InitState.INIT_STEP_SUB_2:
                if (zombieEquipment is { hasShield: true })
                    SetStateManager<ZombieShieldStateManager>();
                else
                    CacheStateManager();
                if (!willStartAction)
                    livingState = ZombieLivingState.ZOMBIE_INIT_PENDING;
                initZombieState = InitState.INIT_STEP_SUB_3;
                break;
            case InitState.INIT_STEP_SUB_3:
                ZombieModelData.instance.ActivateModel(ZOMBIE_TYPE, ModelStatus.Full, this);
                (initZombieState, livingState) = (InitState.INIT_END, ZombieLivingState.ZOMBIE_INITIALIZED);
                break;
            default:
                base.UpdateInit();
                break;
        }
    }

    public override bool StartAction(AppearanceType appType, Vector3 pos, float zombieRotate)
    {
        if (!base.StartAction(appType, pos, zombieRotate))
            return false;
        var (size, entry) = EntryOf(appType);
        isUpdateColliderWhenAppear = entry >= AnimAppearType.Jump_Window1;
        SetBox(size);
        (moveDelay, stopDelay, justjumped, stopbyobstacle) = (0, NoTimer, false, false);
        Appear(entry);
        InitNavigation();
        SetMoveSpeed(originalSpeed);
        (livingState, willStartAction) = (ZombieLivingState.ZOMBIE_LIVING, false);
        return true;
    }

    void SetBox(Vector3 size)
    {
        if (Box is { } box)
            (box.Center, box.Size) = (new Vector3(0, BoxHeight, 0), size);
    }

    /// <summary>Keeps the box round a body that is elsewhere than its object.</summary>
    void MoveBoxToFeet() => Box?.Center = Transform.ToLocal(FeetPosition + Vector3.UnitY * BoxHeight);

    internal static (Vector3 Size, AnimAppearType Entry) EntryOf(AppearanceType type) => type switch
    {
        AppearanceType.ClimbUp => (new(1, 2, 2), AnimAppearType.ClimbUp),
        AppearanceType.Falldown => (new(1, 9, 1), AnimAppearType.FallDown),
        AppearanceType.Jump => (new(1, 2, 1), AnimAppearType.JumpLeft),
        AppearanceType.CreepOut => (new(1, 2, 2), AnimAppearType.CreepOut),
        AppearanceType.Jump_Window_1 => (new(1, 2, 1), AnimAppearType.Jump_Window1),
        AppearanceType.Jump_Window_2 => (new(1, 2, 1), AnimAppearType.Jump_Window2),
        AppearanceType.Jump_Window_3 => (new(1, 2, 1), AnimAppearType.Jump_Window3),
        AppearanceType.Jump_Window_4 => (new(1, 2, 1), AnimAppearType.Jump_Window4),
        AppearanceType.Jump_Tube => (new(1, 2, 1), AnimAppearType.Jump_Tube),
        AppearanceType.Jump_Container => (new(1, 2, 1), AnimAppearType.Jump_Container),
        AppearanceType.Jump_Lancan => (new(1, 2, 1), AnimAppearType.Jump_Lancan),
        _ => (new(1, 2, 1), AnimAppearType.None),
    };

    public override void ChooseDestination()
    {
        if (navAgent is { } agent)
            agent.Destination = curWayPoint != null ? curWayPoint!.Position
                : curBehavior == ZombieBehavior.Move ? ShuffledTarget()
                : ShuffledDestination();
    }

    public override void ChangeDestination() => ChooseDestination();

    protected override void OnPhysicsStep()
    {
        if (willStartAction)
            StartAction(zombieAppType, zombieStartPos, zombieRotateY);
        if (livingState is ZombieLivingState.ZOMBIE_DESPAWNED or ZombieLivingState.ZOMBIE_INIT_PENDING)
            return;
        if (!IsInitialized())
            UpdateInit();
        else if (isStartedAction)
        {
            ZombieUpdate(Clock.FixedStep, useRigidbody: true);
            UpdatePhysicsStep();
        }
    }

    protected override void OnFrame()
    {
        if (livingState is ZombieLivingState.ZOMBIE_DESPAWNED or ZombieLivingState.ZOMBIE_INIT_PENDING || !IsInitialized() || !isStartedAction)
            return;
        UpdateFrame();
        animManager?.Update();
        MatchStride();
    }
}
