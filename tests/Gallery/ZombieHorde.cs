using System.Numerics;
using Morvane.Engine;
using Morvane.Yard;
using QProject;

namespace Morvane.Gallery;

/// <summary>
/// Twenty zombies of the three common kinds enter a battle place by all its entrances and approach the player. After a while
/// each of their parts is shot at in turn. <c>ZombieHorde:bridge</c> shows another place.
/// </summary>
public sealed class ZombieHorde : Exhibit
{
    const int Number = 20, Damage = 30;
    const float WavePause = 5, QuietSeconds = 12, ShotPause = 0.35f;

    /// <summary>The ids of each kind, and of its variants with a shield, which can only walk in.</summary>
    static readonly (ZombieModel Kind, int[] Ids, int[] Shielded)[] kinds =
    [
        (ZombieModel.Homeless, [1000, 1001, 1002], [1003, 1004]),
        (ZombieModel.Machinist, [14000, 14001, 14002], [14003, 14004]),
        (ZombieModel.Policeman, [17000, 17002], [17003, 17004]),
    ];

    readonly List<ZombieWalk> zombies = [];
    ZombieYard yard = null!;
    float nearest = float.MaxValue;

    public override int Frames => 900;

    protected override void Build()
    {
        new SceneObject("System").AddComponent<QSystem>().InitDataPlayerDefault();
        string place = Choice == "" ? "hospital" : Choice;
        var camera = Battle.Open(place);
        Battle.AddGrid(place);
        yard = new ZombieYard(camera.Transform.Position);
        yard.Player.curHP = int.MaxValue;
        yard.EquipGun(GunInfos.GUNID.AK47);
        var markers = SceneObject.FindFirst<BattlePlace>()!.Markers!;
        float[] yawLimits = markers.List("stand_points").First().Numbers("yaw_limits");
        (yard.Player.minimumX, yard.Player.maximumX) = (yawLimits[0], yawLimits[1]);
        StartRoutine(SpawnWaves([.. markers.List("spawn_points")]));
        StartRoutine(Shoot());
    }

    IEnumerator<Wait> SpawnWaves(YamlBlock[] entrances)
    {
        while (zombies.Count < Number)
        {
            foreach (var entrance in entrances.Take(Number - zombies.Count))
            {
                int i = zombies.Count;
                var entry = Enum.Parse<AppearanceType>(entrance.Text("entry"));
                var (kind, ids, shielded) = kinds[i % kinds.Length];
                if (entry == AppearanceType.Normal && i % 2 == 0)
                    ids = shielded;
                zombies.Add(yard.Spawn(kind, ids[i / kinds.Length % ids.Length], entrance.Vector("position"), entrance.Number("yaw"), entry,
                    0.8f + i % 6 * 0.4f));
            }
            yield return Wait.Seconds(WavePause);
        }
    }

    IEnumerator<Wait> Shoot()
    {
        yield return Wait.Seconds(QuietSeconds);
        for (int shot = 0; ; shot++)
        {
            var part = (ZombiePart)(1 << shot % 11);
            if (zombies.Where(IsTarget).MinBy(zombie => Vector3.Distance(zombie.Transform.Position, yard.Player.Transform.Position)) is { } target)
                yard.Shoot(target, part, Damage);
            yield return Wait.Seconds(ShotPause);
        }
    }

    static bool IsTarget(ZombieWalk zombie) => zombie.livingState == ZombieLivingState.ZOMBIE_LIVING && !zombie.isSpecicalState();

    protected override void OnFrame()
    {
        ZombieEffect.instance.Update();
        foreach (var zombie in zombies)
            foreach (var other in zombies)
                if (zombie != other && IsTarget(zombie) && IsTarget(other))
                    nearest = MathF.Min(nearest, Vector3.Distance(zombie.Transform.Position, other.Transform.Position));
    }

    public override void Check()
    {
        Expect(zombies.Count == Number);
        Expect(nearest > 0.4f);
        Expect(zombies.Exists(zombie => zombie.isDead()));
    }
}
