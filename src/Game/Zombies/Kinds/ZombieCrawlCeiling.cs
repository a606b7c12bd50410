using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Comes along ceilings and walls, and strikes from the end of its way.</summary>
public class ZombieCrawlCeiling : ZombieOnRoute
{
    /// <summary>Nearer to the player than this it looks where others stand: so far ahead, and so wide.</summary>
    const float AtFeet = 5, Ahead = 0.9f, Width = 0.8f;

    /// <summary>Keeps walkers off.</summary>
    NavigationObstacle? Room => field ??= GetComponent<NavigationObstacle>();

    public override ZombieModel ZOMBIE_TYPE => ZombieModel.CrawlCeiling;

    public override bool CanEffectByFlame() => true;

    public void SetRoute(int index) => route = CrawlRouteManager.instance.GetRoute(index);

    public override void ComeIn(Gameplay battle, ZombieSpawned wish, SceneObject? plane)
    {
        SetRoute(wish.spawnPointIndex);
        base.ComeIn(battle, wish, plane);
    }

    public override void CacheStateManager() => SetStateManager<ZombieCeilingStateManager>();

    protected override void BeginLife()
    {
        base.BeginLife();
        Room?.Enabled = true;
    }

    /// <summary>Waits behind whoever stands before the player already.</summary>
    protected override bool CanGoOn => PlayerObject is not { } player
        || Vector3.DistanceSquared(Transform.Position, player.Transform.Position) > AtFeet * AtFeet
        || Game.zombilePool.OrNull()?.IsTaken(Transform.Position + Transform.Forward * Ahead, Width) != true;

    protected override void Advance(float seconds)
    {
        base.Advance(seconds);
        animManager?.SetStride(moveSpeed / Transform.LocalScale.Z);
    }

    /// <summary>It lets go of what it clings to, and only falls.</summary>
    protected override void Fall(ZombieStateManager manager)
    {
        Room?.Enabled = false;
        myRagdollEff?.explosionForce = 0;
        base.Fall(manager);
    }
}
