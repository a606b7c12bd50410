namespace QProject;

/// <summary>The state manager of a bat.</summary>
public sealed class ZombieDesmodusStateManager : ZombieBeastStateManager
{
    protected override AnimGlobalState AnimationSet => AnimGlobalState.Desmodus;

    protected override StateManagerID ManagerId => StateManagerID.Desmodus;

    protected override (string Layer, string Hits, string Deaths) StatePrefixes => ("Desmodus", "BeHitCC", "DeadCC");

    public override bool IsThrownByAnySkill => true;
}
