using System.Numerics;
using Morvane.Engine;
using Morvane.Yard;
using QProject;

namespace Morvane.Gallery;

/// <summary>Six zombies approach, and each is shot once: in the head, the body, an arm or a leg.</summary>
public sealed class ZombieDeaths : Exhibit
{
    static readonly (ZombiePart Part, int Damage)[] shots =
        [(ZombiePart.Head, 60), (ZombiePart.BodyUpper, 150), (ZombiePart.LeftArmUpper, 70), (ZombiePart.RightLegBelow, 50), (ZombiePart.LeftArmBelow, 300), (ZombiePart.Head, 300)];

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
            zombies.Add(yard.Spawn(i % 3 == 2 ? ZombieModel.Policeman : i % 3 == 1 ? ZombieModel.Machinist : ZombieModel.Homeless, i % 3 == 2 ? 17000 : i % 3 == 1 ? 14000 : 1000,
                camera.Transform.Position with { Y = 0 } + camera.Transform.Forward * 4.2f + camera.Transform.Right * (i * 0.95f - 2.4f), camera.Transform.EulerAngles.Y + 180));
        camera.Transform.EulerAngles += new Vector3(22, 0, 0);
    }

    protected override void OnFrame()
    {
        ZombieEffect.instance.Update();
        if (++frame != 60 && frame != 66)
            return;
        bool isFirst = frame == 60;
        yard.EquipGun(isFirst ? GunInfos.GUNID.AK47 : GunInfos.GUNID.M3S90);
        for (int i = isFirst ? 0 : 3; i < (isFirst ? 3 : 6); i++)
            yard.Shoot(zombies[i], shots[i].Part, shots[i].Damage);
    }
}
