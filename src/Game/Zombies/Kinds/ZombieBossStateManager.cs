using Morvane.Engine;

namespace QProject;

/// <summary>
/// The state manager of Rocky. The animation tables decide when it throws: after a number of steps it stops for a stone.
/// </summary>
public sealed class ZombieBossStateManager : ZombieBeastStateManager
{
    protected override AnimGlobalState AnimationSet => AnimGlobalState.Boss;

    protected override StateManagerID ManagerId => StateManagerID.Boss;

    protected override (string Layer, string Hits, string Deaths) StatePrefixes => ("Boss", "BeHitBoss", "DeadBoss");

    public override AnimAttackType ChooseAttackType() =>
        (AnimAttackType)RandomSource.Engine.Next((int)AnimAttackType.LeftHandDown, (int)AnimAttackType.LeftHandUp + 1);

    public override void Throw(AnimAttackType atType) => RequestAttack(ZombieState.Throw, atType);

    protected override bool IsAttack(string state) => state is "Boss.AttackLeftHand" or "Boss.AttackRightHand";

    protected override void EnterState(string state, string previous)
    {
        if (state == "Throw")
            EnterAttack(ZombieState.Throw);
        else
            base.EnterState(state, previous);
    }

    protected override void End(string previous)
    {
        if (previous == "Boss.Throw")
            EndAttack();
        else
            base.End(previous);
    }
}
