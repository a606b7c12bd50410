using Morvane.Engine;

namespace QProject;

/// <summary>
/// The walls of a battle scene that block searches for targets. They are children of the zombie pool, like all targets.
/// </summary>
public sealed class FastColliderWallGroup : SingletonMono<FastColliderWallGroup>
{
    [Runtime] public FastCollider[] fastcollider = [];

    public void InitMe()
    {
        var pool = Game.zombilePool.OrNull();
        if (pool != null)
            Transform.SetParent(pool.Transform);
        fastcollider = [.. GetComponentsInChildren<FastCollider>()];
        foreach (var wall in fastcollider)
            wall.isWall = true;
        LoadingManager.instance.LoadingSceneStart += LoadingSceneStart;
        pool?.CacheActiveColliders();
    }

    public void LoadingSceneStart()
    {
        LoadingManager.instance.LoadingSceneStart -= LoadingSceneStart;
        SceneObject.DestroyNow();
        Game.zombilePool.OrNull()?.CacheActiveColliders();
    }
}
