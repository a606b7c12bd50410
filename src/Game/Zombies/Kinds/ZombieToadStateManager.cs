namespace QProject;

/// <summary>The state manager of a toad. Hits do not stop it.</summary>
public sealed class ZombieToadStateManager : ZombieBeastStateManager
{
    protected override AnimGlobalState AnimationSet => AnimGlobalState.Toad;

    protected override StateManagerID ManagerId => StateManagerID.Toad;

    protected override (string Layer, string Hits, string Deaths) StatePrefixes => ("Toad", "BeHitToad", "DeadToad");

    public override AnimAttackType ChooseAttackType() => AnimAttackType.Head;

    public override void BeHit(ZombiePart beHitPart, AnimSkill beHitSkill, bool isExplode) { }

    protected override void EnterState(string state, string previous)
    {
        if (state == "Stand")
            Enter(ZombieState.Stand);
        else if (state == "ToEarth")
            Enter(ZombieState.Landing);
        else
            base.EnterState(state, previous);
    }
}
