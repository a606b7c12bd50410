using System.Numerics;
using Morvane.Engine;
using Morvane.Yard;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Zombies;

public class BeastTests : GameRun
{
    const float Step = 0.02f;

    readonly ZombieYard yard;

    public BeastTests()
    {
        ZombieYard.AddFloor();
        yard = new ZombieYard(new Vector3(0, 1.6f, 0));
        yard.Take(GunInfos.GUNID.AK47);
    }

    [Theory]
    [InlineData(4, false)]
    [InlineData(2.5f, true)]
    public void A_boomer_bursts_where_it_falls_and_hurts_who_stands_near(float distance, bool hurts)
    {
        var boomer = yard.Send<ZombieBoomer>(ZombieModel.Boomer, 18000, new Vector3(0, 0, distance), 180, speed: 0.1f);
        Until(() => boomer.livingState == ZombieLivingState.ZOMBIE_LIVING, 1);
        boomer.Dead(ZombiePart.BodyUpper, AnimSkill.None, AnimStrength.Normal);
        Assert.Equal(0, yard.Player.dameTake);
        Until(() => boomer.isDespawned, 12);
        Assert.Equal(hurts ? boomer.damage : 0, yard.Player.dameTake);
        Assert.Empty(Log.Errors);
    }

    [Fact]
    public void Rockys_stone_hurts_unless_it_is_shot_down()
    {
        var rocky = yard.Send<ZombieBoss1>(ZombieModel.Rocky, 9010, new Vector3(0, 0, 16), 180, speed: 1);
        OBThrowByZombie? Flying() => Everywhere().Find(static stone => stone.cankill && stone.SceneObject.ActiveInHierarchy);
        Until(() => Flying() != null, 40);
        var first = Flying()!;
        first.Behit(first.Transform.Position, first.currentHealth, false);
        Assert.True(first.Destroyed());
        Until(() => Flying() is null, 3);
        Assert.Equal(0, yard.Player.dameTake);
        Until(() => yard.Player.dameTake > 0, 40);
        Assert.False(rocky.isDead());
        Assert.Empty(Log.Errors);
    }

    List<OBThrowByZombie> Everywhere() =>
        [.. yard.Pool.GetComponentsInChildren<OBThrowByZombie>()];

    [Fact]
    public void A_dead_bat_falls_out_of_the_air()
    {
        var ways = new SceneObject("Ways").AddComponent<FlyRouteManager>();
        var way = new SceneObject("Way", ways.Transform);
        way.AddComponent<Spline>().Points = [new(0, 4, 20), new(0, 3, 3)];
        way.AddComponent<QRoute>();
        ways.Init();
        var bat = yard.Send<ZombieDesmodus>(ZombieModel.Desmodus, 15000, default, speed: 5, prepare: bat => bat.SetRoute(0));
        Until(() => bat.livingState == ZombieLivingState.ZOMBIE_LIVING && bat.Transform.Position.Z < 12, 10);
        Assert.True(yard.Shoot(bat, ZombiePart.Head, bat.curTotalHP));
        Until(() => Trunk(bat) < 0.6f, 4);
        Assert.Empty(Log.Errors);
    }

    static float Trunk(ZombieBase zombie) => zombie.GetComponent<Figure>()!.Bone("Bone001")!.Position.Y;

    /// <summary>Only what exceeds the armour costs health; the armour then breaks, grows again and protects anew.</summary>
    [Fact]
    public void A_bosss_armour_breaks_and_comes_back()
    {
        var armour = new BossArmor();
        armour.Begin(100);
        Assert.Equal(0, armour.Absorb(60));
        Assert.Equal(50, armour.Absorb(150));
        for (int step = 0; step < 500 && !armour.Wear(Step); step++)
            Assert.Equal(eBossState.HaveArmor, armour.State);
        Assert.Equal(eBossState.NoneArmor, armour.State);
        Assert.Equal(30, armour.Absorb(30));
        armour.Recover(grows: true);
        Assert.False(armour.Grow(60));
        Assert.True(armour.Grow(60));
        Assert.Equal((eBossState.HaveArmor, 100), (armour.State, armour.Points));
        Assert.Equal(0, armour.Absorb(100));
    }
}
