namespace QProject;

/// <summary>The state manager of a zombie that has lost a leg and crawls.</summary>
public sealed class ZombieCrawlStateManager : ZombieBeastStateManager
{
    protected override AnimGlobalState AnimationSet => AnimGlobalState.Crawl;

    protected override StateManagerID Manager => StateManagerID.Crawl;

    protected override (string Layer, string Hits, string Deaths) Names => ("Crawl", "BeHitCrawl", "DeadCrawl");

    protected override bool IsBlow(string state) => state.StartsWith("CrawlAttack.", StringComparison.Ordinal);
}
