using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A zombie that crawls along ceilings and walls, and attacks from the end of its route.</summary>
public class ZombieCrawlCeiling : ZombieOnRoute
{
    /// <summary>
    /// Distance to the player in metres below which it checks for other zombies, and the
    /// distance ahead and the radius of that check.
    /// </summary>
    const float CheckDistance = 5, CheckAhead = 0.9f, CheckRadius = 0.8f;

    /// <summary>Keeps walking zombies away from it.</summary>
    NavigationObstacle? Obstacle => field ??= GetComponent<NavigationObstacle>();

    public override ZombieModel ZOMBIE_TYPE => ZombieModel.CrawlCeiling;

    public override bool CanEffectByFlame() => true;

    public void SetRoute(int index) => route = CrawlRouteManager.instance.GetRoute(index);

    public override void EnterBattle(Gameplay battle, ZombieSpawned spawn, SceneObject? plane)
    {
        SetRoute(spawn.spawnPointIndex);
        base.EnterBattle(battle, spawn, plane);
    }

    public override void CacheStateManager() => SetStateManager<ZombieCeilingStateManager>();

    protected override void ResetForSpawn()
    {
        base.ResetForSpawn();
        Obstacle?.Enabled = true;
    }

    /// <summary>False near the player if another zombie already stands there, so that it waits behind that one.</summary>
    protected override bool CanAdvance => PlayerObject is not { } player
        || Vector3.DistanceSquared(Transform.Position, player.Transform.Position) > CheckDistance * CheckDistance
        || Game.zombilePool.OrNull()?.IsOccupied(Transform.Position + Transform.Forward * CheckAhead, CheckRadius) != true;

    protected override void Advance(float seconds)
    {
        base.Advance(seconds);
        animManager?.SetStride(moveSpeed / Transform.LocalScale.Z);
    }

    /// <summary>Lets go of the surface, and falls without being thrown.</summary>
    protected override void UpdateDeath(ZombieStateManager manager)
    {
        Obstacle?.Enabled = false;
        myRagdollEff?.explosionForce = 0;
        base.UpdateDeath(manager);
    }
}
