using System.Numerics;
using Morvane.Engine;
using Morvane.Yard;
using QProject;

namespace Morvane.Gallery;

/// <summary>
/// The boss challenge's Patchwork with his guards in costume, and zombies that wear the live event's equipment.
/// </summary>
public sealed class EventZombies : Exhibit
{
    static readonly (ZombieModel Kind, int Id, float Side, float Distance)[] zombieKinds =
    [
        (ZombieModel.Machinist, 32609, 0, 4.2f), (ZombieModel.Homeless, 1025, -1.3f, 4.6f), (ZombieModel.Policeman, 17022, 1.3f, 4.6f),
        (ZombieModel.Machinist, 14022, 2.5f, 5.4f), (ZombieModel.Homeless, 1020, -2.5f, 5.4f),
        (ZombieModel.Machinist, 14020, -2.1f, 3.8f), (ZombieModel.Policeman, 17020, 2.1f, 3.8f),
    ];

    readonly List<ZombieWalk> zombies = [];

    public override int Frames => 70;

    protected override void Build()
    {
        var game = new SceneObject("System").AddComponent<QSystem>();
        game.InitDataPlayerDefault();
        var camera = Battle.Open("hospital").Transform;
        Battle.AddGrid("hospital");
        var yard = new ZombieYard(camera.Position);
        yard.Player.curHP = int.MaxValue;
        game.missiontype = MissionType.Frankenstein;
        game.lazyEventController = game.AddComponent<LazyEventController>();
        (Server.isSpecEventValid, Server.endSpecEvent) = (true, DateTime.MaxValue.AddYears(-1));
        (BundleUtil.abBundles, BundleUtil.requestLoadFromBundles) = (new AssetBundle([]), true);
        (EventStatics.EVENT_BOSS_CHALLENGE, EventStatics.EVENT_EQUIP_FOR_ZOMBIE, EventStatics.PERCENT_PUMPKIN) = (true, true, 100);
        BundleUtil.LoadFrankensteinSkinData();
        BundleUtil.LoadZombieEventEquipData();
        foreach (var (kind, id, side, distance) in zombieKinds)
            zombies.Add(yard.Spawn(kind, id,
                (camera.Position + camera.Forward * distance + camera.Right * side) with { Y = 0 }, camera.EulerAngles.Y + 180, speed: 0.3f));
    }

    public override void Check() => Expect(zombies.TrueForAll(static zombie => zombie.IsInitialized()));
}
