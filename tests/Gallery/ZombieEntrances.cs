using System.Globalization;
using System.Numerics;
using Morvane.Engine;
using Morvane.Yard;
using QProject;

namespace Morvane.Gallery;

/// <summary>
/// A zombie enters a battle place, seen from close up. <c>ZombieEntrances:hospital/4</c> shows the fifth entrance there.
/// </summary>
public sealed class ZombieEntrances : Exhibit
{
    ZombieWalk zombie = null!;

    public override int Frames => 150;

    protected override void Build()
    {
        new SceneObject("System").AddComponent<QSystem>().InitDataPlayerDefault();
        string[] choice = (Choice == "" ? "hospital/4" : Choice).Split('/');
        var camera = Battle.Open(choice[0]);
        Battle.AddGrid(choice[0]);
        var yard = new ZombieYard(camera.Transform.Position);
        var entrance = SceneObject.FindFirst<BattlePlace>()!.Markers!.List("spawn_points").ElementAt(int.Parse(choice[1], CultureInfo.InvariantCulture));
        var (position, yaw) = (entrance.Vector("position"), entrance.Number("yaw"));
        var forward = Vector3.Transform(Vector3.UnitZ, Angles.ToRotation(new Vector3(0, yaw - 25, 0)));
        camera.Transform.Position = position + forward * 5.5f + Vector3.UnitY * 1.7f;
        camera.Transform.LookAt(position + Vector3.UnitY);
        camera.FieldOfView = 38;
        zombie = yard.Spawn(ZombieModel.Policeman, 17000, position, yaw, Enum.Parse<AppearanceType>(entrance.Text("entry")));
    }

    public override void Check() => Expect(zombie.livingState == ZombieLivingState.ZOMBIE_LIVING);
}
