using System.Numerics;
using Morvane.Engine;
using Morvane.Yard;
using QProject;

namespace Morvane.Gallery;

/// <summary>
/// Twenty zombies of the three common kinds enter a battle place by all its ways, come for the player and are shot at.
/// <c>ZombieHorde:bridge</c> shows another place.
/// </summary>
public sealed class ZombieHorde : Exhibit
{
    const int Number = 20;

    /// <summary>Each kind with its variants.</summary>
    static readonly (ZombieModel Kind, int[] Ids)[] kinds =
    [
        (ZombieModel.Homeless, [1000, 1001, 1002, 1003, 1004]),
        (ZombieModel.Machinist, [14000, 14001, 14002, 14003, 14004]),
        (ZombieModel.Policeman, [17000, 17002, 17003, 17004]),
    ];

    readonly List<ZombieWalk> zombies = [];
    ZombieYard yard = null!;
    int frame;

    public override int Frames => 900;

    protected override void Build()
    {
        new SceneObject("System").AddComponent<QSystem>().InitDataPlayerDefault();
        string place = Choice == "" ? "hospital" : Choice;
        var eye = Battle.Open(place);
        Battle.AddGrid(place);
        yard = new ZombieYard(eye.Transform.Position);
        Markers[] entrances = [.. SceneObject.FindFirst<BattlePlace>()!.Markers!.List("spawn_points")];
        for (int i = 0; i < Number; i++)
        {
            var ((kind, ids), entrance) = (kinds[i % kinds.Length], entrances[i % entrances.Length]);
            float[] size = entrance.Numbers("size");
            zombies.Add(yard.Send(kind, ids[i / kinds.Length % ids.Length], entrance.Vector("at") + new Vector3(size[0] * ((i * 7) % 5 / 4f - 0.5f), 0, 0),
                entrance.Number("yaw"), Enum.Parse<AppearanceType>(entrance.Text("entry")), 0.7f + i % 6 * 0.45f));
        }
    }

    protected override void OnFrame()
    {
        ZombieEffect.instance.Update();
        frame++;
    }

    public override void Check()
    {
        Expect(zombies.TrueForAll(zombie => zombie.livingState != ZombieLivingState.ZOMBIE_INITIALIZING));
    }
}
