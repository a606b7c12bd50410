using System.Numerics;
using Morvane.Engine;
using QProject;

namespace Morvane.Range;

/// <summary>Somebody to shoot at: stands where he was put, with the volumes of a zombie, and counts what hits him.</summary>
public sealed class Dummy : ZombieBase
{
    [Runtime] public int hits, damageTaken;

    public override ZombieModel ZOMBIE_TYPE => ZombieModel.Homeless;

    public override void CacheStateManager() { }

    public override void BeHit(int damage, ZombiePart beHitPart, Vector3 pointHit, Vector3 dir, bool isCrit, bool isForcedDead, bool byFlameThrower,
        bool freezeBySkin)
    {
        hits++;
        damageTaken += damage;
        base.BeHit(damage, beHitPart, pointHit, dir, isCrit, isForcedDead: false, byFlameThrower, freezeBySkin);
    }

    protected override void OnFrame()
    {
        if (initZombieState < InitState.INIT_STEP_SUB_1)
            UpdateInit();
        else if (initZombieState != InitState.INIT_END)
            Stand();
        else
            UpdateFrame();
    }

    void Stand()
    {
        (initZombieState, livingState) = (InitState.INIT_END, ZombieLivingState.ZOMBIE_LIVING);
        OwnCollider!.Enabled = true;
    }
}
