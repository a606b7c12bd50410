using System.Numerics;
using Morvane.Engine;
using Morvane.Range;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Weapons;

/// <summary>A player with one gun on a firing range, to which a test adds dummies.</summary>
public abstract class ShootingTest : GameTest
{
    /// <summary>Maximum difference of a mean, in standard errors. It is exceeded by chance only once in 16,000 tests.</summary>
    const float MaxStandardErrors = 4;

    protected FiringRange range = null!;

    protected GunController Gun => range.Gun;

    /// <summary>The gun's stats at its current level, from the table.</summary>
    protected UpgradeWeaponRecord Stats => Gun.gunConfig!;

    public static TheoryData<GunInfos.GUNID> Guns => [.. Enum.GetValues<GunInfos.GUNID>()];

    protected void SetUp(GunInfos.GUNID gun)
    {
        range = new FiringRange(new Vector3(0, 1.35f, 0), 0, (int)gun);
        RunFor(2);
        Assert.Equal(TwoHandStatus.Idle, Gun.handStatus);
    }

    /// <summary>Fires once. The spread is a fraction of the gun's maximum.</summary>
    protected void Shoot(float spread = 0, float secondsAfter = 0.2f)
    {
        range.Shoot();
        Gun.accuracyTweener?.Kill();
        Gun.curRadius = Gun.maxRadius * spread;
        Gun.needUpdateAccuracy = false;
        RunFor(secondsAfter);
    }

    protected Dummy AddDummy(float distance, float x = 0)
    {
        var dummy = range.AddTarget(new Vector3(x, 0, distance));
        RunFor(0.2f);
        return dummy;
    }

    protected static void AddWall(float distance)
    {
        var wall = new SceneObject("Wall") { Layer = (int)QLayer.Ground };
        wall.Transform.Position = new Vector3(0, 0, distance);
        wall.AddComponent<BoxCollider>().Size = new Vector3(100, 100, 1);
        wall.AddComponent<ControlEffectObject>();
    }

    protected static void AssertMean(double expected, IReadOnlyCollection<double> values)
    {
        double mean = values.Average(), deviation = Math.Sqrt(values.Sum(value => (value - mean) * (value - mean)) / values.Count);
        Assert.InRange(mean,
            expected - MaxStandardErrors * deviation / Math.Sqrt(values.Count),
            expected + MaxStandardErrors * deviation / Math.Sqrt(values.Count));
    }
}
