namespace QProject;

/// <summary>The state manager of a zombie that crawls along ceilings.</summary>
public sealed class ZombieCeilingStateManager : ZombieBeastStateManager
{
    protected override AnimGlobalState AnimationSet => AnimGlobalState.CrawlCeiling;

    protected override StateManagerID Manager => StateManagerID.CrawlCeiling;

    protected override (string Layer, string Hits, string Deaths) Names => ("CrawlCeiling", "BeHitCC", "DeadCC");

    public override bool IsThrownByAnySkill => true;
}
