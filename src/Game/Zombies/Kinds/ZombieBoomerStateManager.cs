namespace QProject;

/// <summary>The state manager of a boomer, which never crawls.</summary>
public sealed class ZombieBoomerStateManager : ZombieBeastStateManager
{
    protected override AnimGlobalState AnimationSet => AnimGlobalState.Boomer;

    protected override StateManagerID ManagerId => StateManagerID.Boomer;

    protected override (string Layer, string Hits, string Deaths) StatePrefixes => ("Boomer", "BeHitBoomer", "DeadBoomer");

    public override AnimAttackType ChooseAttackType() => AnimAttackType.Head;
}
