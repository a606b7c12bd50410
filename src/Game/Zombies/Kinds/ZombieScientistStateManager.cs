using Morvane.Engine;

namespace QProject;

/// <summary>
/// The state manager of a scientist. It has one clip where other walking zombies have many, and its throw is an attack.
/// </summary>
public sealed class ZombieScientistStateManager : ZombieStateManager
{
    /// <summary>Maximum speeds in metres per second at which it walks, and at which it walks fast.</summary>
    const float MaxWalkSpeed = 1.1f, MaxFastWalkSpeed = 2;

    protected override AnimGlobalState AnimationSet => AnimGlobalState.Scientist;

    protected override bool AppearsByAnimation => true;

    public override AnimAttackType ChooseAttackType() => AnimAttackType.Throw_Poison;

    public override void InitCurrentLayer()
    {
        BeHitByFire = false;
        Push("DeadType", (int)deadType);
        StartLayer(StateManagerID.Scientist);
    }

    public override void SetMoveSpeed(float moveSpeed)
    {
        moveType = moveSpeed <= MaxWalkSpeed ? AnimMoveType.MoveWalk1
            : moveSpeed <= MaxFastWalkSpeed ? AnimMoveType.MoveWalkFast1
            : AnimMoveType.MoveRun1;
        animManager?.SetFloat("Speed", moveSpeed);
        Push("MoveType", (int)moveType);
    }

    public override void Throw(AnimAttackType atType) => RequestAttack(ZombieState.Attack, atType);

    /// <summary>Plays a death animation for the head, whichever body part was hit.</summary>
    public override void Dead(ZombiePart beDeadPart, AnimSkill beHitSkill, AnimStrength beHitStrength)
    {
        var deathType = AnimDeadType.DeadHeadType1 + RandomSource.Engine.Next(0, 3);
        RequestDeath(IsZombiePart(beDeadPart) ? ZombiePart.Head : beDeadPart, beHitSkill, beHitStrength, blockingLocks: PostureLocks, deathType);
    }

    public override void OnStateChanged(AnimationInfo previous, AnimationInfo current)
    {
        currentAnimationInfo = current;
        switch (GroupOf(current.stateName))
        {
            case "Normal":
                Enter(ZombieState.Idle);
                End(previous.stateName);
                break;
            case "Move": Enter(ZombieState.Move); break;
            case "Attack": EnterAttack(ZombieState.Attack); break;
            case "BeHit":
                BeHitByFire |= current.IsName("BeHit.OnFire1");
                ((ZombieScientist)zombie).DropPoison();
                EnterHit();
                break;
            case "Dead":
                if (current.IsName("Dead"))
                    ((ZombieScientist)zombie).Explose();
                deadType = AnimDeadType.None;
                Push("DeadType", 0);
                EnterDeath();
                break;
            case "Appear": EnterAppearance(); break;
        }
    }

    void End(string previous)
    {
        switch (GroupOf(previous))
        {
            case "BeHit":
                EndHit();
                BeHitByFire &= previous != "BeHit.OnFire1";
                break;
            case "Attack": EndAttack(); break;
            case "Appear": UnLock(AnimLock.Appear); break;
        }
    }

    static string GroupOf(string name) => name.Split('.')[0];
}
