using Morvane.Engine;
using QProject;

namespace Morvane.Range;

/// <summary>A target that stands still, has the hit boxes of a zombie, and counts its hits.</summary>
public sealed class Dummy : ZombieBase
{
    [Runtime] public int hits, damageTaken;

    public override ZombieModel ZOMBIE_TYPE => ZombieModel.Homeless;

    public override void CacheStateManager() { }

    public override void BeHit(in HitInfo hit)
    {
        hits++;
        damageTaken += hit.Damage;
        base.BeHit(hit with { IsForcedDead = false });
    }

    protected override void OnFrame()
    {
        if (initZombieState < InitState.INIT_STEP_SUB_1)
            UpdateInit();
        else if (initZombieState != InitState.INIT_END)
            FinishInit();
        else
            UpdateFrame();
    }

    void FinishInit()
    {
        (initZombieState, livingState) = (InitState.INIT_END, ZombieLivingState.ZOMBIE_LIVING);
        OwnCollider!.Enabled = true;
    }
}
