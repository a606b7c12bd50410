using System.Numerics;
using Morvane.Engine;

namespace QProject;

// Entrances and actions of a zombie, and the methods that clip events call.
public abstract partial class ZombieBase
{
    /// <summary>Maximum distance for throwing, in metres.</summary>
    const float MaxThrowDistance = 10;

    /// <summary>
    /// Starts its entrance into the battle. Returns false while the zombie is not initialised. The request is then stored,
    /// and the subclass repeats it until it succeeds.
    /// </summary>
    public virtual bool StartAction(AppearanceType appType, Vector3 pos, float zombieRotate)
    {
        (timeDead, ForceDead) = (0, false);
        (zombieAppType, zombieStartPos, zombieRotateY) = (appType, pos, zombieRotate);
        if (livingState == ZombieLivingState.ZOMBIE_INIT_PENDING)
            livingState = ZombieLivingState.ZOMBIE_LIVING;
        if (!IsInitialized())
        {
            willStartAction = true;
            return false;
        }
        if (isJumpWindowAppear(appType) && !isARBonus)
            zombieStartPos += new Vector3(RandomSource.Engine.Range(-0.5f, 0.5f), 0, RandomSource.Engine.Range(-0.5f, 0.5f));
        isStartedAction = true;
        OwnCollider?.Enabled = true;
        ShowHeadPumpkin(true, changesState: true);
        return true;
    }

    public static bool isJumpWindowAppear(AppearanceType type) => type is >= AppearanceType.Jump_Window_1 and <= AppearanceType.Jump_Window_4;

    public void Appear(AnimAppearType apType)
    {
        if (stateManager == null)
            return;
        stateManager.Appear(apType);
        Transform.SetPose(zombieStartPos, Angles.ToRotation(new Vector3(0, zombieRotateY, 0)));
    }

    /// <summary>Whether the zombie has left the hidden place where zombies wait for their entrance.</summary>
    public bool HasEnteredBattle => Transform.Position.Y < Gameplay.ZOMBIE_HIDDEN_PLACE.Y / 2;

    public void Idle() => stateManager?.Idle();

    public void Move() => stateManager?.Move();

    public void Throw() => stateManager?.Throw(AnimAttackType.LeftHandDown);

    /// <summary>Starts an attack that its remaining limbs allow. The attack is silent if the object is null.</summary>
    public void Attack(SceneObject? obstacleObject)
    {
        stateManager?.Attack(ChooseAttack());
        SoundManager.instance.ZombieAttack(obstacleObject, ZOMBIE_TYPE, Transform.Position);
    }

    AnimAttackType ChooseAttack()
    {
        bool hasLeft = curLArmHP >= 1, hasRight = curRArmHP >= 1;
        return stateManager switch
        {
            ZombieWalkStateManager when CanAttackByStick() => AnimAttackType.RightHandStick,
            ZombieWalkStateManager when hasLeft && hasRight => Draw(AnimAttackType.LeftHandDown, AnimAttackType.RightHandUp),
            ZombieWalkStateManager when hasLeft => Draw(AnimAttackType.LeftHandDown, AnimAttackType.LeftHandUp),
            ZombieWalkStateManager when hasRight => Draw(AnimAttackType.RightHandDown, AnimAttackType.RightHandUp),
            ZombieWalkStateManager => AnimAttackType.Head,
            // A crawling zombie has one attack per hand: LeftHandDown plays that of the left hand, LeftHandUp that of the right hand.
            ZombieCrawlStateManager when hasLeft && hasRight => Draw(AnimAttackType.LeftHandDown, AnimAttackType.LeftHandUp),
            ZombieCrawlStateManager when !hasLeft => AnimAttackType.LeftHandUp,
            var manager => manager?.ChooseAttackType() ?? AnimAttackType.LeftHandDown,
        };
    }

    /// <summary>Returns a random attack from a range of the enumeration.</summary>
    static AnimAttackType Draw(AnimAttackType first, AnimAttackType last) => (AnimAttackType)RandomSource.Engine.Next((int)first, (int)last + 1);

    /// <summary>Whether it holds a weapon from a live event.</summary>
    public bool CanAttackByStick() => hasPumpkin && zombieEquipment is { HasEventWeapon: true };

    /// <summary>Allows the next hit reaction.</summary>
    [Message] public void UnlockBeHit() => stateManager?.UnLock(AnimLock.BeHitting);

    [Message] public virtual void ChangeStateDone(float timeLength) { }

    public virtual bool CanThrow() => CanBuff() && Game.player.OrNull() is { } player
        && Vector3.DistanceSquared(Transform.Position, player.Transform.Position) < MaxThrowDistance * MaxThrowDistance;

    /// <summary>Whether it has all its limbs.</summary>
    public bool CanBuff() => curLArmHP >= 1 && curRArmHP >= 1 && curLLegHP >= 1 && curRLegHP >= 1;

    /// <summary>Whether it has lost a leg.</summary>
    public bool isCrawl() => curLLegHP < 1 || curRLegHP < 1;

    public virtual void PlayShieldAnimation(ShieldAnimation anim, float speed)
    {
        if (zombieEquipment is { hasShield: true })
            zombieEquipment.PlayShieldAnimation(anim, speed);
    }

    /// <summary>Called when the obstacle in its way has fallen.</summary>
    public virtual void ObstacleDown() { }

    public virtual void ChangeDestination() { }

    /// <summary>Whether the player cannot see its head.</summary>
    public bool isBehindWall()
    {
        if (Game.player.OrNull()?.mainCamera.OrNull() is not { } camera || headCollider == null)
            return false;
        var offset = headCollider.Transform.Position - camera.Transform.Position;
        return Physics.Raycast(camera.Transform.Position, offset, out _, offset.Length(), GlobalLayersMask.GroundMask);
    }

    /// <summary>Whether it can change its action: it is neither frozen nor in slow motion.</summary>
    public bool IsSafeToChangeState() => !beingFrozen && !beingSlow && !QTutorialManager.isSlowMotion;
}
