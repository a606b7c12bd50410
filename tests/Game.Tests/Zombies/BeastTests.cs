using System.Numerics;
using Morvane.Engine;
using Morvane.Yard;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Zombies;

public class BeastTests : YardRun
{
    public BeastTests() => yard.Take(GunInfos.GUNID.AK47);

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
        Sound(Log.Errors);
    }

    /// <summary>Some are drawn in one piece: a shot at a leg that is there must not go through it.</summary>
    [Theory]
    [InlineData(ZombieModel.Homeless, 1000)]
    [InlineData(ZombieModel.Venom, 16000)]
    [InlineData(ZombieModel.Dog, 13000)]
    [InlineData(ZombieModel.Toad, 20000)]
    [InlineData(ZombieModel.Scientist, 22000)]
    public void A_limb_can_be_hit_as_long_as_it_can_be_seen(ZombieModel kind, int id)
    {
        var zombie = yard.Send<ZombieBase>(kind, id, new Vector3(0, 0, 12), 180);
        Until(() => zombie.livingState == ZombieLivingState.ZOMBIE_LIVING, 1);
        Until(() => zombie.stateManager!.currentState != ZombieState.Appear);
        GameLoop.Frame(Step);
        var body = zombie.skinnedMesh[0].GetComponent<Figure>()!;
        int drawn = Triangles();
        Assert.True(yard.Shoot(zombie, ZombiePart.LeftArmUpper, zombie.curLArmHP));
        GameLoop.Frame(Step);
        Assert.Equal((0, false), (zombie.curLArmHP, zombie.isDead()));
        var arm = zombie.GetComponentsInChildren<ZombiePartDetectOnHit>().Find(static detector => detector.part == ZombiePart.LeftArmBelow)!;
        Assert.Equal(Triangles() == drawn, arm.fastCollider!.isActive);

        int Triangles()
        {
            int count = 0;
            foreach (var run in body.Shown)
                count += run.IndexCount;
            return count;
        }
    }

    sealed class Door : ObstacleBase;

    /// <summary>One has no hands for doors, the other only throws.</summary>
    [Theory]
    [InlineData(ZombieModel.Boomer, 18000)]
    [InlineData(ZombieModel.Scientist, 22000)]
    public void Who_waits_alone_gets_through_the_door(ZombieModel kind, int id)
    {
        var waiting = yard.Send<ZombieWalkingKind>(kind, id, new Vector3(0, 0, 20), 180, speed: 1);
        Until(() => waiting.stateManager is { currentState: ZombieState.Move }, 4);
        var door = new SceneObject("Door").AddComponent<Door>();
        waiting.AttackObstacle(door);
        Until(() => door.State == ObstacleBase.ObstacleState.Down, 10);
        Assert.Equal(0, yard.Player.dameTake);
        float before = waiting.Transform.Position.Z;
        Until(() => waiting.Transform.Position.Z < before - 1, 6);
    }

    [Fact]
    public void Rockys_stone_hurts_unless_it_is_shot_down()
    {
        var rocky = yard.Send<ZombieBoss1>(ZombieModel.Rocky, 9010, new Vector3(0, 0, 16), 180, speed: 1);
        OBThrowByZombie? Flying() => Everywhere().Find(static stone => stone.cankill && stone.SceneObject.ActiveInHierarchy);
        Until(() => Flying() != null, 40);
        var first = Flying()!;
        var (eye, stone) = (yard.Player.Transform.Position, first.obThrow!.Transform.Position);
        Assert.True(QUtil.GetZombieColForGun(eye, stone + stone - eye, 0, out var met));
        Assert.Contains(met, static hit => hit.Collider?.GetComponent<ZombiePartDetectOnHit>() is { part: ZombiePart.Stone });
        first.Behit(stone, first.currentHealth, false);
        Assert.True(first.Destroyed());
        Until(() => Flying() is null, 3);
        Assert.Equal(0, yard.Player.dameTake);
        Until(() => yard.Player.dameTake > 0, 40);
        Assert.False(rocky.isDead());
        Sound(Log.Errors);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Rocky_holds_a_stone_only_while_he_throws(bool isCutShort)
    {
        var rocky = yard.Send<ZombieBoss1>(ZombieModel.Rocky, 9010, new Vector3(0, 0, 16), 180, speed: 1);
        Until(() => rocky.hasStone, 40);
        if (isCutShort)
            rocky.stateManager!.BeHit(ZombiePart.None, AnimSkill.Fire, false);
        Until(() => rocky.stateManager!.currentState == ZombieState.Move, 10);
        Assert.DoesNotContain(rocky.stones, stone => stone.ActiveInHierarchy && stone.Transform.Parent.OrNull() != yard.Pool.Transform);
    }

    /// <summary>His clip is over a moment before he bursts.</summary>
    [Fact]
    public void A_dead_boss_lies_there_until_he_bursts()
    {
        var rocky = yard.Send<ZombieBoss1>(ZombieModel.Rocky, 9010, new Vector3(0, 0, 16), 180, speed: 1);
        Until(() => rocky.stateManager is { currentState: ZombieState.Move }, 4);
        float Head() => rocky.GetComponent<Figure>()!.Bone("Bip001 Head")!.Position.Y;
        float standing = Head(), begin = Clock.Time;
        rocky.Dead(ZombiePart.BodyUpper, AnimSkill.None, AnimStrength.Normal);
        Until(() => Clock.Time > begin + 3.46f);
        Assert.InRange(Head(), 0, standing / 2);
    }

    List<OBThrowByZombie> Everywhere() =>
        [.. yard.Pool.GetComponentsInChildren<OBThrowByZombie>()];

    /// <summary>Legs alone would look like a fault of the picture.</summary>
    [Theory]
    [InlineData(0.6f, true)]
    [InlineData(-0.6f, false)]
    public void A_dog_shines_through_the_gun_that_hides_its_head(float aside, bool shines)
    {
        (yard.Player.mainCamera = yard.Player.SceneObject.AddComponent<Camera>()).FieldOfView = 55;
        var dog = yard.Send<ZombieDog>(ZombieModel.Dog, 13000, new Vector3(aside, 0, 2.2f), 180, speed: 0);
        Until(() => dog.livingState == ZombieLivingState.ZOMBIE_LIVING, 4);
        for (int frame = 0; frame < 8; frame++)
            GameLoop.Frame(0.001f);
        Assert.Equal(shines, dog.GetComponentsInChildren<Figure>().Exists(static figure => figure.ShinesThrough.A > 0));
    }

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
        Sound(Log.Errors);
    }

    [Fact]
    public void Bats_on_one_way_bite_from_places_of_their_own()
    {
        var ways = new SceneObject("Ways").AddComponent<FlyRouteManager>();
        var way = new SceneObject("Way", ways.Transform);
        way.AddComponent<Spline>().Points = [new(0, 4, 20), new(0, 2.2f, 3)];
        way.AddComponent<QRoute>();
        ways.Init();
        yard.Player.Transform.Position += Vector3.UnitX * 4;        // another stand than the way was made for
        ZombieDesmodus Send() => yard.Send<ZombieDesmodus>(ZombieModel.Desmodus, 15000, default, speed: 5, prepare: bat => bat.SetRoute(0));
        ZombieDesmodus[] bats = [Send(), Send(), Send(), Send(), Send(), Send(), Send(), Send()];       // one more than there are places
        Until(() => Array.TrueForAll(bats, static bat => bat.stateManager is { currentState: ZombieState.Attack }), 15);
        var places = Array.ConvertAll(bats, static bat => bat.Transform.Position);
        Assert.All(places, place => Assert.InRange(Vector3.Distance(place, yard.Player.Transform.Position), 2.5f, 3));
        Assert.True(Vector3.Distance(places[0], places[1]) > 1.5f && Vector3.Distance(places[1], places[2]) > 1.5f && Vector3.Distance(places[2], places[0]) > 1.5f);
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

    /// <summary>After his third blow he gathers strength. A rage that comes just before that must not take it away.</summary>
    [Theory]
    [InlineData(0.3f)]
    [InlineData(0.9f)]
    [InlineData(1.5f)]
    public void The_troll_strikes_on_after_a_slow_motion(float rested)
    {
        var troll = SendTroll();
        bool HasStruck()
        {
            bool hasStruck = yard.Player.dameTake > 0;
            (yard.Player.dameTake, yard.Player.curHP) = (0, yard.Player.maxHP);
            return hasStruck;
        }
        for (int blow = 0; blow < 3; blow++)
            Until(HasStruck, 40);
        float since = Clock.Time;
        Until(() => Clock.Time > since + rested);
        troll.SetSlowMotion(0.1f);
        since = Clock.Time;
        Until(() => Clock.Time > since + 5);
        troll.ResumeSlowMotion();
        HasStruck();
        Until(HasStruck, 15);
        Until(HasStruck, 15);
    }

    [Fact]
    public void A_troll_whom_his_broken_armour_has_driven_back_comes_again()
    {
        var troll = SendTroll();
        Until(() => troll.stateManager is { currentState: ZombieState.Attack }, 40);
        troll.stateManager!.BeHit(ZombiePart.None, AnimSkill.Fire, false);
        Until(() => troll.routeFactor < 0.9f, 3);
        yard.Player.dameTake = 0;
        Until(() => yard.Player.dameTake > 0, 15);
        Assert.Equal(1, troll.routeFactor);
    }

    /// <summary>The clip of that goes on below the next ones, and tells of itself again and again.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_troll_glows_only_while_he_gathers_strength(bool isDrivenBack)
    {
        var troll = SendTroll();
        yard.Player.curHP = 100_000;
        Until(() => troll.effectIncrease!.ActiveSelf, 60);
        if (isDrivenBack)
            troll.stateManager!.BeHit(ZombiePart.None, AnimSkill.Fire, false);
        Until(() => troll.stateManager!.currentState == ZombieState.Idle);
        Assert.False(troll.effectIncrease!.ActiveSelf);
    }

    /// <summary>He comes along one of two ways.</summary>
    ZombieTroll SendTroll()
    {
        var ways = new SceneObject("Ways").AddComponent<TrollRouteManager>();
        foreach (float side in (ReadOnlySpan<float>)[-2, 2])
        {
            var way = new SceneObject("Way", ways.Transform);
            way.AddComponent<Spline>().Points = [new(side, 0, 12), new(0, 0, 3)];
            way.AddComponent<QRoute>();
        }
        ways.Init();
        return yard.Send<ZombieTroll>(ZombieModel.Troll, 19030, default, speed: 2);
    }

    [Fact]
    public void The_troll_falls_where_he_would_howl_on_his_flight()
    {
        var troll = SendTroll();
        Until(() => troll.timeIncrease > 1, 60);
        troll.damageAimTake = troll.rightAimBoss;                   // that breaks his strength
        Until(() => troll.stateManager!.currentState == ZombieState.MoveBack);
        troll.routeFactor = 0.401f;
        troll.Dead(ZombiePart.BodyUpper, AnimSkill.None, AnimStrength.Normal);
        Until(() => troll.isDespawned);
    }

    /// <summary>Whatever keeps a body from falling, the battle does not wait for it for ever.</summary>
    [Fact]
    public void A_death_that_no_clip_shows_ends_all_the_same()
    {
        var dog = yard.Send<ZombieDog>(ZombieModel.Dog, 13000, new Vector3(0, 0, 20), 180, speed: 0.1f);
        Until(() => dog.livingState == ZombieLivingState.ZOMBIE_LIVING, 2);
        dog.stateManager!.SetLock(AnimLock.BeingDead);
        dog.Dead(ZombiePart.BodyUpper, AnimSkill.None, AnimStrength.Normal);
        Until(() => dog.isDespawned, 30);
    }

    /// <summary>The player rages, or is asked whether to revive, while he gives way.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(0.1f)]
    public void The_butcher_gives_way_as_fast_after_a_slow_motion(float slowness)
    {
        var butcher = SendButcher();
        butcher.Transform.Position = new Vector3(0, 0, 9);
        butcher.DamageDownDone();
        Until(() => butcher.Transform.Position.Z > 9.5f);
        float before = Pace();
        butcher.SetSlowMotion(slowness);
        Assert.Equal(before * slowness, Pace(), 0.05f);
        butcher.ResumeSlowMotion();
        Assert.Equal(before, Pace(), 0.1f);
        Sound(Log.Errors);

        float Pace()
        {
            for (int frame = 0; frame < 20; frame++)
                GameLoop.Frame(Step);
            float from = butcher.Transform.Position.Z;
            for (int frame = 0; frame < 50; frame++)
                GameLoop.Frame(Step);
            return butcher.Transform.Position.Z - from;
        }
    }

    /// <summary>He has come to the stall in the middle, and throws.</summary>
    ZombieBossButcher SendButcher()
    {
        var arena = new SceneObject("Arena").AddComponent<ButcherPositionManager>();
        Transform At(float x, float z)
        {
            var place = new SceneObject("Place").Transform;
            place.Position = new Vector3(x, -0.14f, z);         // marked below the pavement on which he stands
            return place;
        }
        arena.GunAttackPos = [.. new float[] { -8, -4, 0, 4, 8 }.Select(x => At(x, 22))];
        arena.MovingCheckPoint = [At(-4, 12), At(0, 12), At(4, 12)];
        var butcher = yard.Send<ZombieBossButcher>(ZombieModel.Butcher, 21070, new Vector3(0, 0, 9), 180, speed: 4.5f,
            prepare: butcher => butcher.CurTargetIndex = 2);
        Until(() => butcher.stateManager is { currentState: ZombieState.Attack }, 15);
        return butcher;
    }

    [Fact]
    public void The_butcher_gives_way_no_farther_than_the_ground_goes()
    {
        var butcher = SendButcher();
        ZombieYard.AddFloor(size: 30);
        butcher.Transform.Position = new Vector3(0, 0, 13);
        butcher.DamageDownDone();
        Until(() => butcher.stateManager!.moveType == AnimMoveType.MoveWalk1, 5);
        Until(() => butcher.stateManager!.moveType == AnimMoveType.MoveRun1, 5);
    }

    [Fact]
    public void The_butcher_runs_railings_down()
    {
        var railing = new SceneObject("Railing").AddComponent<Door>();
        SendButcher().AttackObstacle(railing);
        Assert.Equal(ObstacleBase.ObstacleState.Down, railing.State);
    }

    [Fact]
    public void The_butcher_charges_though_his_armour_breaks_before_the_howl()
    {
        var butcher = SendButcher();
        Until(() => butcher.stateManager is { currentState: ZombieState.Move }, 5);
        butcher.stateManager!.SetLock(AnimLock.BeHitting);
        butcher.stateManager.Howl();
        Until(() => butcher.stateManager.currentState == ZombieState.Howl, 1);
        Until(() => !butcher.isProtected(), 5);
    }

    [Fact]
    public void A_toad_that_loses_a_limb_hops_on()
    {
        var toad = yard.Send<ZombieToad>(ZombieModel.Toad, 20000, new Vector3(0, 0, 16), 180, speed: 1.8f);
        Until(() => toad.isNavMoving && toad.stateManager!.currentState == ZombieState.Move, 4);
        toad.DropPart(ZombiePart.LeftArmUpper, Vector3.UnitZ);
        float away = toad.Transform.Position.Z;
        Until(() => toad.Transform.Position.Z < away - 2, 5);
    }

    [Theory]
    [InlineData(ZombieModel.Toad, 20000, 1)]
    [InlineData(ZombieModel.Boomer, 18000, 0)]
    public void A_flame_thrower_hurts_more_than_the_trunk_only_of_toads(ZombieModel kind, int id, int lost)
    {
        var zombie = yard.Send<ZombieBase>(kind, id, new Vector3(0, 0, 16), 180);
        Until(() => zombie.livingState == ZombieLivingState.ZOMBIE_LIVING, 2);
        int head = zombie.curHeadHP, leg = zombie.curLLegHP, trunk = zombie.curBodyHP;
        var flame = new SceneObject("Flame").AddComponent<Flame>();
        zombie.BeHitSkill(new Strike { Damage = 1, Direction = Vector3.UnitZ, Ability = Skill_Type.FireEnvir, Skill = AnimSkill.Fire, Flame = flame });
        Assert.Equal((head - lost, leg - lost, trunk - 1), (zombie.curHeadHP, zombie.curLLegHP, zombie.curBodyHP));
    }

    [Fact]
    public void A_spitter_that_crawls_can_be_hit_from_head_to_foot()
    {
        var spitter = yard.Send<ZombieVenom>(ZombieModel.Venom, 16000, new Vector3(0, 0, 16), 180);
        Until(() => spitter.stateManager is { currentState: ZombieState.Move }, 4);
        Assert.True(yard.Shoot(spitter, ZombiePart.LeftLegBelow, spitter.curLLegHP));
        Until(() => spitter.stateManager is ZombieCrawlStateManager, 6);
        Assert.Equal(2.5f, spitter.GetComponent<BoxCollider>()!.Size.Z);
    }

    [Fact]
    public void A_dog_leaps_at_the_player_and_back()
    {
        var dog = yard.Send<ZombieDog>(ZombieModel.Dog, 13000, new Vector3(0, 0, 6), 180, speed: 2.5f);
        Until(() => yard.Player.dameTake > 0, 8);
        Assert.InRange(dog.Transform.Position.Z, 1.4f, 1.8f);
        Until(() => dog.stateManager!.currentState == ZombieState.Idle, 2);
        Assert.InRange(dog.Transform.Position.Z, 2.7f, 3);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.1f)]
    public void A_scientist_who_dies_drops_his_flask(float later)
    {
        var scientist = yard.Send<ZombieScientist>(ZombieModel.Scientist, 22000, new Vector3(0, 0, 8), 180);
        Until(() => scientist.GetComponentInChildren<OBThrowByZombie>() != null, 20);
        var flask = scientist.GetComponentInChildren<OBThrowByZombie>()!;
        GameLoop.Frame(later);
        scientist.Dead(ZombiePart.BodyUpper, AnimSkill.None, AnimStrength.Normal);
        for (float time = 0; time < 3; time += Step)
            GameLoop.Frame(Step);
        Assert.True(!flask.SceneObject.ActiveInHierarchy || flask.obThrow!.Transform.Position.Y < 0.2f, $"{flask.obThrow!.Transform.Position}");
    }

    [Fact]
    public void A_scientist_comes_back_with_empty_hands()
    {
        ZombieScientist Send() => yard.Send<ZombieScientist>(ZombieModel.Scientist, 22000, new Vector3(0, 0, 8), 180);
        var scientist = Send();
        bool HoldsFlask() => scientist.GetComponentInChildren<OBThrowByZombie>() != null;
        Until(HoldsFlask, 20);
        scientist.Dead(ZombiePart.BodyUpper, AnimSkill.None, AnimStrength.Normal);
        Until(() => scientist.isDespawned, 15);
        Assert.Same(scientist, Send());
        Until(() => scientist.livingState == ZombieLivingState.ZOMBIE_LIVING, 2);
        Assert.False(HoldsFlask());
    }
}
