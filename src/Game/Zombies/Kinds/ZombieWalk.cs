using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// The common zombie. It has a dozen ways to enter, walks to the player, perhaps over a ledge, and may carry a shield. What
/// it does differently from other walking zombies is in ZombieWalk.Decisions.cs.
/// </summary>
public partial class ZombieWalk : ZombieWalkingKind
{
    /// <summary>Height of the collider's centre above the feet, in metres.</summary>
    const float BoxHeight = 1.05f;

    const string FeetBone = "Bip001/Bip001 Footsteps";

    /// <summary>Sizes of the collider, in metres, by posture.</summary>
    static readonly Vector3 upright = new(1, 2, 1), crawling = new(1, 2, 2);

    Transform? feet;

    /// <summary>
    /// Whether the collider follows the feet, because the body is not at the object's position during the entrance.
    /// </summary>
    [Runtime] public bool isUpdateColliderWhenAppear;

    public override ZombieModel ZOMBIE_TYPE => ZombieModel.Homeless;

    public override bool FollowsScripts => true;

    public override bool HasSeverableParts => true;

    public override bool CanEffectByFlame() => true;

    public override float AGENT_HEIGHT => 2;

    public override float AGENT_RADIUS => zombieEquipment is { hasShield: true } || navAgent is { Enabled: true, Speed: > 2.5f } ? 0.4f : 0.3f;

    public override int AGENT_PRIORITY => 50;

    Vector3 FeetPosition => (feet ??= Transform.Find(FeetBone))?.Position ?? Transform.Position;

    BoxCollider? Box => OwnCollider as BoxCollider;

    public override void CacheStateManager()
    {
        if (zombieEquipment is { hasShield: true })
            SetStateManager<ZombieShieldStateManager>();
        else
            SetStateManager<ZombieWalkStateManager>();
    }

    protected override void ResetForSpawn()
    {
        base.ResetForSpawn();
        (moveSpeed, justjumped, slipSeconds) = (1, false, null);
    }

    protected override void Enter(AppearanceType appType)
    {
        var (size, animation) = GetEntrance(appType);
        isUpdateColliderWhenAppear = animation >= AnimAppearType.Jump_Window1;
        SetBox(size);
        Appear(animation);
    }

    void SetBox(Vector3 size)
    {
        if (Box is { } box)
            (box.Center, box.Size) = (new Vector3(0, BoxHeight, 0), size);
    }

    /// <summary>Keeps the collider around a body that is not at the object's position.</summary>
    void MoveBoxToFeet() => Box?.Center = Transform.ToLocal(FeetPosition + Vector3.UnitY * BoxHeight);

    internal static (Vector3 Size, AnimAppearType Animation) GetEntrance(AppearanceType type) => type switch
    {
        AppearanceType.ClimbUp => (crawling, AnimAppearType.ClimbUp),
        AppearanceType.Falldown => (new(1, 9, 1), AnimAppearType.FallDown),
        AppearanceType.Jump => (upright, AnimAppearType.JumpLeft),
        AppearanceType.CreepOut => (crawling, AnimAppearType.CreepOut),
        AppearanceType.Jump_Window_1 => (upright, AnimAppearType.Jump_Window1),
        AppearanceType.Jump_Window_2 => (upright, AnimAppearType.Jump_Window2),
        AppearanceType.Jump_Window_3 => (upright, AnimAppearType.Jump_Window3),
        AppearanceType.Jump_Window_4 => (upright, AnimAppearType.Jump_Window4),
        AppearanceType.Jump_Tube => (upright, AnimAppearType.Jump_Tube),
        AppearanceType.Jump_Container => (upright, AnimAppearType.Jump_Container),
        AppearanceType.Jump_Lancan => (upright, AnimAppearType.Jump_Lancan),
        _ => (upright, AnimAppearType.None),
    };

    public override void ChooseDestination()
    {
        if (curWayPoint != null)
            navAgent?.Destination = curWayPoint.Position;
        else
            base.ChooseDestination();
    }
}
