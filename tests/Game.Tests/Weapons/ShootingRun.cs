using System.Numerics;
using Morvane.Engine;
using Morvane.Range;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Weapons;

/// <summary>A player with one gun on a firing range, to which a test adds dummies.</summary>
public abstract class ShootingRun : GameRun
{
    /// <summary>Maximum difference of a mean, in standard errors. It is exceeded by chance only once in 16,000 tests.</summary>
    const float Sure = 4;

    protected FiringRange range = null!;

    protected GunController Gun => range.Gun;

    /// <summary>The gun's stats at its current level, from the table.</summary>
    protected UpgradeWeaponRecord Row => Gun.gunConfig!;

    public static TheoryData<GunInfos.GUNID> Guns => [.. Enum.GetValues<GunInfos.GUNID>()];

    protected void Open(GunInfos.GUNID gun)
    {
        range = new FiringRange(new Vector3(0, 1.35f, 0), 0, (int)gun);
        Pass(2);
        Assert.Equal(TwoHandStatus.Idle, Gun.handStatus);
    }

    /// <summary>Fires once. The spread is a fraction of the gun's maximum.</summary>
    protected void Shoot(float openAim = 0, float after = 0.2f)
    {
        range.Shoot();
        Gun.accuracyTweener?.Kill();
        Gun.curRadius = Gun.maxRadius * openAim;
        Gun.needUpdateAccuracy = false;
        Pass(after);
    }

    protected Dummy Add(float distance, float aside = 0)
    {
        var dummy = range.Add(new Vector3(aside, 0, distance));
        Pass(0.2f);
        return dummy;
    }

    protected static void AddWall(float distance)
    {
        var wall = new SceneObject("Wall") { Layer = (int)QLayer.Ground };
        wall.Transform.Position = new Vector3(0, 0, distance);
        wall.AddComponent<BoxCollider>().Size = new Vector3(100, 100, 1);
        wall.AddComponent<ControlEffectObject>();
    }

    protected static void IsNear(double expected, IReadOnlyCollection<double> drawn)
    {
        double mean = drawn.Average(), spread = Math.Sqrt(drawn.Sum(value => (value - mean) * (value - mean)) / drawn.Count);
        Assert.InRange(mean, expected - Sure * spread / Math.Sqrt(drawn.Count), expected + Sure * spread / Math.Sqrt(drawn.Count));
    }
}
