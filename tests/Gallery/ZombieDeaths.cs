using System.Numerics;
using Morvane.Engine;
using Morvane.Yard;
using QProject;

namespace Morvane.Gallery;

/// <summary>Six zombies approach, and each is shot once: in the head, the body, an arm or a leg.</summary>
public sealed class ZombieDeaths : Exhibit
{
    static readonly (ZombiePart Part, int Damage)[] shots =
    [
        (ZombiePart.Head, 60), (ZombiePart.BodyUpper, 150), (ZombiePart.LeftArmUpper, 70),
        (ZombiePart.RightLegBelow, 50), (ZombiePart.LeftArmBelow, 300), (ZombiePart.Head, 300)
    ];

    /// <summary>The frames in which the first three zombies and the others are shot, each time with another gun.</summary>
    const int FirstShotsFrame = 60, SecondShotsFrame = 66;

    static readonly int[] zombieIds = [1000, 14000, 17000];

    readonly List<ZombieWalk> zombies = [];
    ZombieYard yard = null!;
    int frame;

    public override int Frames => 200;

    protected override void Build()
    {
        new SceneObject("System").AddComponent<QSystem>().InitDataPlayerDefault();
        string place = Choice == "" ? "bridge" : Choice;
        var camera = Battle.Open(place);
        Battle.AddGrid(place);
        yard = new ZombieYard(camera.Transform.Position);
        for (int i = 0; i < shots.Length; i++)
        {
            int id = zombieIds[i % zombieIds.Length];
            zombies.Add(yard.Spawn((ZombieModel)(id / 1000), id,
                camera.Transform.Position with { Y = 0 } + camera.Transform.Forward * 4.2f + camera.Transform.Right * (i * 0.95f - 2.4f),
                camera.Transform.EulerAngles.Y + 180));
        }
        camera.Transform.EulerAngles += new Vector3(22, 0, 0);
    }

    protected override void OnFrame()
    {
        ZombieEffect.instance.Update();
        if (++frame is not (FirstShotsFrame or SecondShotsFrame))
            return;
        bool isFirst = frame == FirstShotsFrame;
        yard.EquipGun(isFirst ? GunInfos.GUNID.AK47 : GunInfos.GUNID.M3S90);
        for (int i = isFirst ? 0 : 3; i < (isFirst ? 3 : 6); i++)
            yard.Shoot(zombies[i], shots[i].Part, shots[i].Damage);
    }
}
