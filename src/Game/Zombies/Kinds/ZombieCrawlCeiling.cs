using Morvane.Engine;

namespace QProject;

/// <summary>Comes along ceilings and walls, and strikes from the end of its way.</summary>
public class ZombieCrawlCeiling : ZombieOnRoute
{
    public override ZombieModel ZOMBIE_TYPE => ZombieModel.CrawlCeiling;

    public override bool CanEffectByFlame() => true;

    public void SetRoute(int index) => route = CrawlRouteManager.instance.GetRoute(index);

    public override void ComeIn(Gameplay battle, ZombieSpawned wish, SceneObject? plane)
    {
        SetRoute(wish.spawnPointIndex);
        base.ComeIn(battle, wish, plane);
    }

    public override void CacheStateManager() => SetStateManager<ZombieCeilingStateManager>();

    /// <summary>It lets go of what it clings to, and only falls.</summary>
    protected override void Fall(ZombieStateManager manager)
    {
        myRagdollEff?.explosionForce = 0;
        base.Fall(manager);
    }
}
