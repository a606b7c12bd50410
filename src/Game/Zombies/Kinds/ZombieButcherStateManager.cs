namespace QProject;

/// <summary>Moves the butcher, and tells him when something is over.</summary>
public sealed class ZombieButcherStateManager : ZombieStateManager
{
    protected override AnimGlobalState AnimationSet => AnimGlobalState.Butcher;

    ZombieBossButcher Butcher => (ZombieBossButcher)zombie;

    public override AnimAttackType ChooseBlow() => AnimAttackType.Knife1;

    public override void InitCurrentLayer()
    {
        (moveType, appearType) = (AnimMoveType.MoveRun1, AnimAppearType.Jump);
        BeginLayer(StateManagerID.Butcher);
    }

    public override void SetMoveSpeed(float moveSpeed) => animManager?.SetFloat("Speed", moveSpeed);

    /// <summary>How he goes from now on.</summary>
    public void SetGait(AnimMoveType gait)
    {
        moveType = gait;
        Push("MoveType", (int)gait);
    }

    public override void Idle() => Request(ZombieState.Idle);

    public override void Move() => Request(ZombieState.Move);

    public override void Attack(AnimAttackType atType) => RequestBlow(ZombieState.Attack, atType);

    public override void Howl()
    {
        nextState = ZombieState.Howl;
        UpdateState();
    }

    public override void Appear(AnimAppearType apType)
    {
        base.Appear(apType);
        if (apType == AnimAppearType.None)
            return;
        currentState = ZombieState.Appear;
        SetLock(AnimLock.Appear);
    }

    public override void BeHit(ZombiePart beHitPart, AnimSkill beHitSkill, bool isExplode) => RequestHit(beHitPart, beHitSkill);

    public override void Dead(ZombiePart beDeadPart, AnimSkill beHitSkill, AnimStrength beHitStrength) =>
        RequestDeath(beDeadPart, beHitSkill, beHitStrength, refusedBy: Bound & ~AnimLock.ChangingState);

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
                SetGait(AnimMoveType.MoveRunAttack);
                UnLockAll();
                Move();                             // the charge follows the howl
                break;
            case "Butcher.AttackGun1" or "Butcher.AttackGun2" or "Butcher.AttackKnife1": EnterBlow(ZombieState.Attack); break;
            case not "": Enter(ZombieState.Move); break;
        }
    }

    void End(string left)
    {
        switch (left)
        {
            case "Butcher.AttackGun1" or "Butcher.AttackGun2" or "Butcher.AttackKnife1":
                Butcher.AttackStateDone();
                EndBlow();
                break;
            case "Butcher.BeHit1":
                UnLock(AnimLock.BeHitting);
                Butcher.DamageDownDone();
                break;
            case "Butcher.BeHit2":
                UnLock(AnimLock.BeHitting);
                Butcher.DamageStepBackDone();
                break;
            case "Butcher.AppearJump" or "Butcher.AppearAngry": UnLock(AnimLock.Appear); break;
        }
    }
}
