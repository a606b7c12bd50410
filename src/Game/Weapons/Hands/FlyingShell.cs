using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>An ejected cartridge case, visible for a moment.</summary>
public sealed class FlyingShell : Component
{
    const float LifeSeconds = 0.7f, Scatter = 0.25f, Spin = 900;
    const string Pool = "Shells";

    Vector3 speed, spin;
    float age;

    /// <summary>Ejects a case from a gun. Its velocity is relative to the gun.</summary>
    public static void Throw(SceneObject template, Vector3 position, Transform gun, Vector3 velocity)
    {
        var pool = SpawnPool.Named(Pool) ?? CreatePool();
        var shell = pool.Spawn(template, position, gun.Rotation).GetComponent<FlyingShell>();
        if (shell == null)
            return;
        var random = RandomSource.Named("effects");
        var randomVelocity = new Vector3(random.Range(-Scatter, Scatter), random.Range(-Scatter, Scatter), random.Range(-Scatter, Scatter));
        (shell.speed, shell.age) = (gun.DirectionToWorld(velocity + randomVelocity), 0);
        shell.spin = new Vector3(random.Range(-Spin, Spin), random.Range(-Spin, Spin), 0);
    }

    static SpawnPool CreatePool()
    {
        var poolObject = new SceneObject(Pool, parent: null, active: false);
        var pool = poolObject.AddComponent<SpawnPool>();
        pool.PoolName = Pool;
        poolObject.SetActive(true);
        return pool;
    }

    protected override void OnFrame()
    {
        float seconds = Clock.Delta;
        speed += Physics.Gravity * seconds;
        Transform.Position += speed * seconds;
        Transform.LocalRotation *= Angles.ToRotation(spin * seconds);
        age += seconds;
        if (age >= LifeSeconds)
            SpawnPool.Named(Pool)?.Despawn(SceneObject);
    }
}
