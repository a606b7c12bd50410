namespace QProject;

/// <summary>Moves a zombie that has lost a leg and crawls on.</summary>
public sealed class ZombieCrawlStateManager : ZombieStateManager
{
    protected override AnimGlobalState AnimationSet => AnimGlobalState.Crawl;

    public override void InitCurrentLayer() => BeginLayer(StateManagerID.Crawl);

    public override void SetMoveSpeed(float moveSpeed) => animManager?.SetFloat("Speed", moveSpeed);

    public override void Idle() => Request(ZombieState.Idle);

    public override void Move() => Request(ZombieState.Move);

    public override void Attack(AnimAttackType atType) => RequestBlow(ZombieState.Attack, atType);

    public override void BeHit(ZombiePart beHitPart, AnimSkill beHitSkill, bool isExplode) => RequestHit(beHitPart, beHitSkill);

    public override void Dead(ZombiePart beDeadPart, AnimSkill beHitSkill, AnimStrength beHitStrength) =>
        RequestDeath(beDeadPart, beHitSkill, beHitStrength, refusedBy: Bound & ~AnimLock.ChangingState);

    public override void OnStateChanged(AnimationInfo previous, AnimationInfo current)
    {
        currentAnimationInfo = current;
        switch (GroupOf(current))
        {
            case "Crawl" when current.IsName("Crawl.Move"):
                Enter(ZombieState.Move);
                break;
            case "Crawl":
                Enter(ZombieState.Idle);
                if (GroupOf(previous) == "CrawlAttack")
                    EndBlow();
                else if (GroupOf(previous) == "BeHitCrawl")
                    UnLock(AnimLock.BeHitting);
                break;
            case "CrawlAttack": EnterBlow(ZombieState.Attack); break;
            case "BeHitCrawl": EnterHit(); break;
            case "DeadCrawl": EnterDeath(); break;
        }
    }

    static string GroupOf(AnimationInfo state) => state.stateName.Split('.')[0];
}
