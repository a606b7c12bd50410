using System.Numerics;
using Morvane.Engine;
using Morvane.Yard;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Zombies;

/// <summary>Tests for faults that a player would notice immediately: sliding feet, jumping limbs, overlapping bodies.</summary>
public class ZombieMotionTests : GameTest
{
    new const float FrameSeconds = 1 / 60f;

    readonly ZombieYard yard;

    public ZombieMotionTests()
    {
        ZombieYard.AddFloor(90);
        yard = new ZombieYard(new Vector3(0, 1.6f, 0));
        yard.Player.curHP = int.MaxValue;
    }

    public static TheoryData<AppearanceType> Entries => [.. Enum.GetValues<AppearanceType>()];

    static void RunFor(float seconds, Action? afterFrame = null) => RunFor(seconds, afterFrame, FrameSeconds);

    static Vector3 GetBonePosition(ZombieBase zombie, string bone) => zombie.GetComponent<Figure>()!.GetBone("Bip001 " + bone)!.Position;

    [Theory]
    [InlineData(0.7f)]
    [InlineData(1.6f)]
    [InlineData(2.9f)]
    public void Feet_do_not_slide_on_the_ground(float speed)
    {
        var zombie = yard.Spawn(ZombieModel.Homeless, 1000, new Vector3(0, 0, 30), 180, speed: speed);
        RunFor(2);
        var slides = new List<float>();
        foreach (string toe in new[] { "L Toe0", "R Toe0" })
        {
            var path = new List<Vector3>();
            RunFor(3, () => path.Add(GetBonePosition(zombie, toe)));
            float maxHeight = path.Min(position => position.Y) + 0.012f;
            foreach (var (current, next) in path.Zip(path.Skip(1)))
                if (current.Y < maxHeight && next.Y < maxHeight)
                    slides.Add(Vector3.Distance(current with { Y = 0 }, next with { Y = 0 }) / FrameSeconds);
        }
        slides.Sort();
        Assert.InRange(slides[slides.Count / 2], 0, 0.08f);
    }

    [Theory]
    [InlineData(GunInfos.GUNID.M1911, -0.1f, 0.1f)]
    [InlineData(GunInfos.GUNID.M3S90, 0.5f, 0.7f)]
    public void A_shot_stops_or_pushes_a_zombie_but_constant_fire_does_not_hold_it(GunInfos.GUNID gun, float minimum, float maximum)
    {
        var zombie = yard.Spawn(ZombieModel.Homeless, 1000, new Vector3(0, 0, 12), 180, speed: 1.6f);
        yard.EquipGun(gun);
        RunFor(1);
        float before = zombie.Transform.Position.Z;
        yard.Shoot(zombie, ZombiePart.BodyUpper, 0);
        RunFor(0.4f);
        Assert.InRange(zombie.Transform.Position.Z - before, minimum, maximum);
        for (int shot = 0; shot < 20; shot++)
        {
            yard.Shoot(zombie, ZombiePart.BodyUpper, 0);
            RunFor(0.2f);
        }
        Assert.True(zombie.Transform.Position.Z < before - 1);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Flames_and_shock_waves_do_not_hold_a_zombie(bool isFlame)
    {
        var zombie = yard.Spawn(ZombieModel.Homeless, 1000, new Vector3(0, 0, 12), 180, speed: 1.6f);
        RunFor(1);
        float before = zombie.Transform.Position.Z;
        for (int hit = 0; hit < 40; hit++)
        {
            zombie.BeHitSkill(isFlame
                ? new HitInfo { Ability = Skill_Type.FireEnvir, Skill = AnimSkill.OnFire1, Flame = new SceneObject("Flame").AddComponent<Flame>() }
                : new HitInfo { Skill = AnimSkill.Fire, ShockWave = new SceneObject("Wave").AddComponent<ShockWave>() });
            RunFor(0.2f);
        }
        Assert.True(zombie.Transform.Position.Z < before - 4, $"{before - zombie.Transform.Position.Z} m in 8 s");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_explosion_throws_a_zombie_equally_high_in_slow_motion(bool isSlow)
    {
        var zombie = yard.Spawn(ZombieModel.Homeless, 1000, new Vector3(0, 0, 6), 180);
        RunFor(1);
        if (isSlow)
            zombie.SetSlowMotion(0.02f);
        var position = zombie.Transform.Position;
        zombie.BeHitSkill(new HitInfo { Damage = 1_000_000, Point = position, Direction = Vector3.UnitZ, Skill = AnimSkill.Fire, IsRagdoll = true });
        float highest = 0;
        RunFor(3.8f, () => highest = Math.Max(highest, GetBonePosition(zombie, "Pelvis").Y));
        Assert.InRange(highest, 2, 6);
    }

    [Theory]
    [MemberData(nameof(Entries))]
    public void A_zombie_enters_walks_and_attacks_without_jerks(AppearanceType entry)
    {
        const float MaxSpeedChange = 12;               // change of speed between two frames, in metres per second; attacks reach 8
        var zombie = yard.Spawn(ZombieModel.Machinist, 14000, new Vector3(0, 0, 4), 180, entry);
        RunFor(0.2f);
        string[] bones = ["Pelvis", "Head", "L Hand", "R Hand", "L Foot", "R Foot"];
        var (positions, speeds) = (new Vector3[bones.Length], new Vector3[bones.Length]);
        int frame = 0;
        RunFor(10, () =>
        {
            for (int i = 0; i < bones.Length; i++)
            {
                var position = GetBonePosition(zombie, bones[i]);
                var speed = (position - positions[i]) / FrameSeconds;
                if (frame > 1)
                    Assert.True(Vector3.Distance(speed, speeds[i]) < MaxSpeedChange,
                        $"{bones[i]} at {frame * FrameSeconds:0.00} s, {zombie.stateManager!.currentAnimationInfo.stateName}");
                (positions[i], speeds[i]) = (position, speed);
            }
            frame++;
        });
        Assert.True(yard.Player.dameTake > 0);
    }

    [Fact]
    public void Twenty_zombies_keep_apart_and_rarely_allocate()
    {
        (ZombieModel Kind, int Id)[] kinds = [(ZombieModel.Homeless, 1000), (ZombieModel.Machinist, 14002), (ZombieModel.Policeman, 17000)];
        var zombies = Enumerable.Range(0, 20).Select(i => yard.Spawn(kinds[i % 3].Kind, kinds[i % 3].Id,
            new Vector3(i % 5 * 1.5f - 3, 0, 9 + i / 5 * 1.5f), 180, speed: 0.7f + i % 4 * 0.6f)).ToList();
        RunFor(3);
        float nearest = float.MaxValue;
        var bytes = new List<long>();
        long before = GC.GetAllocatedBytesForCurrentThread();
        RunFor(25, () =>
        {
            bytes.Add(GC.GetAllocatedBytesForCurrentThread() - before);
            for (int i = 0; i < zombies.Count; i++)
                for (int k = 0; k < i; k++)
                    nearest = Math.Min(nearest, Vector3.Distance(zombies[i].Transform.Position, zombies[k].Transform.Position));
            before = GC.GetAllocatedBytesForCurrentThread();
        });
        bytes.Sort();
        Assert.InRange(nearest, 0.35f, 1);
        Assert.InRange(bytes[bytes.Count / 2], 0, 200);         // attacks and new paths allocate more, but not in every frame
        Assert.Contains(zombies, zombie => zombie.stateManager!.currentState == ZombieState.Attack);
    }

    [Fact]
    public void The_first_name_of_an_animator_state_is_used()
    {
        var layer = new AnimatorEventLayer { _stateKeys = [5, 7, 5], _stateNames = ["a", "b", "c"] };
        layer.MakeDictionaries();
        layer.MakeDictionaries();                   // the second call finds no keys, and keeps the names
        Assert.Equal(("a", "b", ""), (layer.GetStateName(5), layer.GetStateName(7), layer.GetStateName(6)));
        Assert.Null(layer._stateKeys);
    }
}
