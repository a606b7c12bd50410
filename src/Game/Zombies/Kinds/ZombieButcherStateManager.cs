namespace QProject;

/// <summary>The state manager of the butcher. It also notifies the butcher when an animation has ended.</summary>
public sealed class ZombieButcherStateManager : ZombieStateManager
{
    protected override AnimGlobalState AnimationSet => AnimGlobalState.Butcher;

    protected override bool AppearsByAnimation => true;

    ZombieBossButcher Butcher => (ZombieBossButcher)zombie;

    public override AnimAttackType ChooseAttackType() => AnimAttackType.Knife1;

    public override void InitCurrentLayer()
    {
        (moveType, appearType) = (AnimMoveType.MoveRun1, AnimAppearType.Jump);
        StartLayer(StateManagerID.Butcher);
    }

    /// <summary>Sets the movement animation.</summary>
    public void SetMoveType(AnimMoveType type)
    {
        moveType = type;
        Push("MoveType", (int)type);
    }

    public override void Howl()
    {
        nextState = ZombieState.Howl;
        UpdateState();
    }

    public override void OnStateChanged(AnimationInfo previous, AnimationInfo current)
    {
        currentAnimationInfo = current;
        switch (current.stateName)
        {
            case "Butcher.Idle":
                Enter(ZombieState.Idle);
                End(previous.stateName);
                break;
            case "Butcher.BeHit1" or "Butcher.BeHit2": EnterHit(); break;
            case "Butcher.Dead": EnterDeath(); break;
            case "Butcher.AppearJump" or "Butcher.AppearAngry": EnterAppearance(); break;
            case "Butcher.Howl":
                Enter(ZombieState.Howl);
                SetMoveType(AnimMoveType.MoveRunAttack);
                UnLockAll();
                Move();                             // the charge follows the howl
                break;
            case "Butcher.AttackGun1" or "Butcher.AttackGun2" or "Butcher.AttackKnife1": EnterAttack(ZombieState.Attack); break;
            case not "": Enter(ZombieState.Move); break;
        }
    }

    void End(string previous)
    {
        switch (previous)
        {
            case "Butcher.AttackGun1" or "Butcher.AttackGun2" or "Butcher.AttackKnife1":
                Butcher.AttackStateDone();
                EndAttack();
                break;
            case "Butcher.BeHit1":
                EndHit();
                Butcher.DamageDownDone();
                break;
            case "Butcher.BeHit2":
                EndHit();
                Butcher.DamageStepBackDone();
                break;
            case "Butcher.AppearJump" or "Butcher.AppearAngry": UnLock(AnimLock.Appear); break;
        }
    }
}
