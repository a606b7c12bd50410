using System.Numerics;
using Morvane.Engine;

namespace QProject;

// The body: its visible models, its severed parts, and its ragdoll.
public abstract partial class ZombieBase
{
    /// <summary>Seconds that a ragdoll stays, and that a flying kind falls if there is no ground.</summary>
    const float RagdollSeconds = 4, BottomlessFallSeconds = 1;

    Collider? ownCollider;

    /// <summary>The body models that are shown now.</summary>
    [Runtime] public SceneObject[] skinnedMesh = [];

    /// <summary>Lost parts. Of a limb, only the half that was hit is set.</summary>
    [Runtime] public ZombiePart misspart;

    /// <summary>The deaths that let it fall as a ragdoll.</summary>
    [Runtime] public RagdollState myRagdollState = RagdollState.All;
    [Runtime] public RagdollEffect? myRagdollEff;
    [Runtime] public ZombieRagdoll? myRagdoll;

    /// <summary>The zombie's collider in the physics engine.</summary>
    protected Collider? OwnCollider => ownCollider ??= GetComponent<Collider>();

    /// <summary>Prepares the first of a kind, from which all others are copied.</summary>
    public virtual void InitMeshes()
    {
        if (GetComponent<BodyShapes>() is { } shapes)
            shapes.AddHitBoxes();
        else
            SceneObject.GetOrAddComponent<FastCollider>().AddColliderFast();
        headCollider = null;
        foreach (var detector in SceneObject.GetComponentsInChildren<ZombiePartDetectOnHit>(includeInactive: true))
            if (detector.part == ZombiePart.Head)
                headCollider = detector.GetComponent<FastCollider>();
    }

    void HideBody()
    {
        foreach (var body in skinnedMesh)
            body.SetActive(false);
        skinnedMesh = [];
    }

    /// <summary>Whether kills with this type of gun throw the body.</summary>
    public static bool ApplyRagdollForGun(GunType gunType) => gunType is GunType.Normal or GunType.ShotGun or GunType.AutoAim
        or GunType.MiniGun or GunType.Lightning or GunType.Sniper or GunType.Crossbow;

    /// <summary>Turns the body into a ragdoll, if its death calls for one.</summary>
    public void ApplyRagdoll(RagdollBoneType boneType)
    {
        if (myRagdollState == RagdollState.None || myRagdollEff == null || myRagdoll != null)
            return;
        myRagdoll = new ZombieRagdoll(this, boneType, FallsInSlowMotion);
        myRagdoll.CreateRagdoll();
        myRagdoll.ApplyRagdollEffect(myRagdollEff);
        timeDestroying = Flies && !Game.Mode.HasGround ? BottomlessFallSeconds : RagdollSeconds;
        DisappearIn(timeDestroying + GetSlowMotionSecondsLeft());
    }

    public void RemoveRagdoll()
    {
        myRagdoll?.Cleanup();
        (myRagdoll, myRagdollEff) = (null, null);
    }

    /// <summary>Drops the part that a shot has severed. If the trunk was destroyed, all remaining parts are dropped.</summary>
    public virtual void DropPart(ZombiePart part, Vector3 dir)
    {
        var speed = dir == Vector3.Zero ? dir : Vector3.Normalize(dir) * GetSeveredPartSpeed();
        if ((part & (ZombiePart.BodyUpper | ZombiePart.BodyBelow)) != 0)
        {
            foreach (var (piece, parts) in ZombiePartModelData.SeverableParts)
                if ((misspart & parts) == 0)
                    Drop(piece);
        }
        else
        {
            foreach (var (piece, parts) in ZombiePartModelData.SeverableParts)
                if ((part & parts) != 0)
                    Drop(piece);
        }
        Game.zombilePool.OrNull()?.CacheActiveColliders();

        void Drop(Zombie5Part piece)
        {
            if (ZombiePartModelData.instance.LoadModel((ZombieModel)zombieConfig.zombieType, piece, this) is { } severedPart)
                RigibodyDropPart(severedPart, speed);
        }
    }

    /// <summary>Speed of severed parts. It is higher for stronger guns, closer players and weaker bodies.</summary>
    float GetSeveredPartSpeed()
    {
        float gunForce = Game.GetCurEquipedGun(DataPlayerDefault.Default_SlotEqui1)?.dameTaken ?? 0;
        float distance = Vector3.Distance(Transform.Position, Game.player.OrNull()?.Transform.Position ?? Transform.Position);
        float speed = 10 * MathF.Log10(gunForce / distance / zombieConfig.endurance * 100);
        return float.IsFinite(speed) ? speed : 0;
    }

    public void RigibodyDropPart(SceneObject? piece, Vector3 velocity) => piece.OrNull()?.GetComponent<DropPart>()?.Fly(velocity);
}
