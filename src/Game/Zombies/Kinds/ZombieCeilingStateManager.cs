namespace QProject;

/// <summary>The state manager of a zombie that crawls along ceilings.</summary>
public sealed class ZombieCeilingStateManager : ZombieBeastStateManager
{
    protected override AnimGlobalState AnimationSet => AnimGlobalState.CrawlCeiling;

    protected override StateManagerID ManagerId => StateManagerID.CrawlCeiling;

    protected override (string Layer, string Hits, string Deaths) StatePrefixes => ("CrawlCeiling", "BeHitCC", "DeadCC");

    public override bool IsThrownByAnySkill => true;
}
