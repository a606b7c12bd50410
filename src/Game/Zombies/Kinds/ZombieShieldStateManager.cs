namespace QProject;

/// <summary>The state manager of a zombie with a shield, which is animated along with it.</summary>
public sealed class ZombieShieldStateManager : ZombieStateManager
{
    protected override AnimGlobalState AnimationSet => AnimGlobalState.BringShield;

    public override void InitCurrentLayer() => StartLayer(StateManagerID.BringShield);

    public override void BeHit(ZombiePart beHitPart, AnimSkill beHitSkill, bool isExplode)
    {
        if (isExplode && !IsLock(PostureLocks) && (beHitPart == ZombiePart.Shield || IsLeg(beHitPart)))
            RequestChange(beHitPart == ZombiePart.Shield ? StateManagerID.Normal : StateManagerID.Crawl);
        else if (beHitPart != ZombiePart.Shield)
            RequestHit(beHitPart, beHitSkill);
    }

    public override void OnStateChanged(AnimationInfo previous, AnimationInfo current)
    {
        currentAnimationInfo = current;
        switch (current.stateName)
        {
            case "BringShield.Idle":
                Enter(ZombieState.Idle);
                AnimateShield(ShieldAnimation.AnimIdle);
                if (previous.IsName("BringShield.Attack"))
                    EndAttack();
                else if (IsHit(previous))
                    EndHit();
                break;
            case "BringShield.Move":
                Enter(ZombieState.Move);
                AnimateShield(ShieldAnimation.AnimMove);
                break;
            case "BringShield.Attack":
                EnterAttack(ZombieState.Attack);
                AnimateShield(ShieldAnimation.AnimAttack);
                break;
            case "BringShield.BeforeCrawl":
                Enter(ZombieState.ChangeState);
                EndChange();
                DropShield();                       // it must not fall with the shield in its hand, which would overlap the body
                break;
            case "BringShield.NormalIde":
                EndChange();
                if (IsLock(AnimLock.BeingDead))
                    break;
                UnLock(AnimLock.ChangingState);
                ChangeStateManager<ZombieWalkStateManager>();
                break;
            case "BringShield.CrawlIde":
                StartCrawling();
                break;
            default:
                if (IsHit(current))
                {
                    EnterHit();
                    AnimateShield(ShieldAnimation.AnimBehit);
                }
                else if (current.stateName.StartsWith("DeadBS.", StringComparison.Ordinal))
                {
                    AnimateShield(ShieldAnimation.AnimDead);
                    EnterDeath();
                }
                break;
        }
    }

    void AnimateShield(ShieldAnimation animation) => zombie.PlayShieldAnimation(animation, currentAnimationInfo.speed);

    void EndChange()
    {
        nextStateManager = StateManagerID.None;
        Push("NextState", 0);
    }

    static bool IsHit(AnimationInfo state) => state.stateName.StartsWith("BeHitBS.", StringComparison.Ordinal);
}
