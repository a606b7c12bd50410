namespace QProject;

/// <summary>The state manager of the troll. The animation tables decide when normal attacks lead to the charged one.</summary>
public sealed class ZombieTrollStateManager : ZombieBeastStateManager
{
    /// <summary>The speeds in its animation tables are in tenths of a metre per second.</summary>
    const float SpeedFactor = 10;

    protected override AnimGlobalState AnimationSet => AnimGlobalState.Troll;

    protected override StateManagerID ManagerId => StateManagerID.Troll;

    protected override (string Layer, string Hits, string Deaths) StatePrefixes => ("Troll", "Troll.Behit", "Troll.Dead");

    public override void SetMoveSpeed(float moveSpeed) => base.SetMoveSpeed(moveSpeed * SpeedFactor);

    public override void Howl() => RequestNow(ZombieState.Howl);

    public override void WaitingToAttack() => RequestNow(ZombieState.WaitingToAttack);

    public override void Run() => RequestNow(ZombieState.Run);

    public override void Increase() => RequestNow(ZombieState.Increase);

    public override void PowHit() => RequestNow(ZombieState.PowHit);

    public override void PowFail() => RequestNow(ZombieState.PowFail);

    public override void MoveBack() => RequestNow(ZombieState.MoveBack);

    public override void ResetRoute() => RequestNow(ZombieState.Move);

    /// <summary>Makes it call its servants, whatever its locks.</summary>
    public override void HowlBack()
    {
        nextState = ZombieState.HowlBack;
        UpdateState();
    }

    /// <summary>Requests a state, which replaces anything requested before.</summary>
    void RequestNow(ZombieState state)
    {
        if (IsLock())
            return;
        nextState = state;
        UpdateState();
    }

    protected override void EnterState(string state, string previous)
    {
        if (!Enum.TryParse(state, out ZombieState entered) || entered is ZombieState.Idle or ZombieState.Move)
        {
            base.EnterState(state, previous);
            return;
        }
        Enter(entered);
        if (entered == ZombieState.Increase)
            EndHit();                               // an attack that was about to begin is cancelled
        else if (entered == ZombieState.PowHit)
            EndAttack();
    }
}
