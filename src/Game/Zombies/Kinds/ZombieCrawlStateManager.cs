namespace QProject;

/// <summary>The state manager of a zombie that has lost a leg and crawls.</summary>
public sealed class ZombieCrawlStateManager : ZombieBeastStateManager
{
    protected override AnimGlobalState AnimationSet => AnimGlobalState.Crawl;

    protected override StateManagerID ManagerId => StateManagerID.Crawl;

    protected override (string Layer, string Hits, string Deaths) StatePrefixes => ("Crawl", "BeHitCrawl", "DeadCrawl");

    protected override bool IsAttack(string state) => state.StartsWith("CrawlAttack.", StringComparison.Ordinal);
}
