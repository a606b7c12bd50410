using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>An ejected cartridge case, visible for a moment.</summary>
public sealed class FlyingShell : Component
{
    const float Seconds = 0.7f, Scatter = 0.25f, Spin = 900;
    const string Pool = "Shells";

    Vector3 speed, spin;
    float age;

    /// <summary>Ejects a case from a gun. Its velocity is relative to the gun.</summary>
    public static void Throw(SceneObject template, Vector3 from, Transform gun, Vector3 way)
    {
        var pool = SpawnPool.Named(Pool) ?? MakePool();
        var shell = pool.Spawn(template, from, gun.Rotation).GetComponent<FlyingShell>();
        if (shell == null)
            return;
        var chance = RandomSource.Named("effects");
        var scatter = new Vector3(chance.Range(-Scatter, Scatter), chance.Range(-Scatter, Scatter), chance.Range(-Scatter, Scatter));
        (shell.speed, shell.age) = (gun.DirectionToWorld(way + scatter), 0);
        shell.spin = new Vector3(chance.Range(-Spin, Spin), chance.Range(-Spin, Spin), 0);
    }

    static SpawnPool MakePool()
    {
        var place = new SceneObject(Pool, null, active: false);
        var pool = place.AddComponent<SpawnPool>();
        pool.PoolName = Pool;
        place.SetActive(true);
        return pool;
    }

    protected override void OnFrame()
    {
        float passed = Clock.Delta;
        speed += Physics.Gravity * passed;
        Transform.Position += speed * passed;
        Transform.LocalRotation *= Angles.ToRotation(spin * passed);
        age += passed;
        if (age >= Seconds)
            SpawnPool.Named(Pool)?.Despawn(SceneObject);
    }
}
