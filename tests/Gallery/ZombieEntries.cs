using System.Globalization;
using System.Numerics;
using Morvane.Engine;
using Morvane.Yard;
using QProject;

namespace Morvane.Gallery;

/// <summary>
/// A zombie enters a battle place, seen from close up. <c>ZombieEntries:hospital/4</c> shows the fifth entrance there.
/// </summary>
public sealed class ZombieEntries : Exhibit
{
    ZombieWalk zombie = null!;

    public override int Frames => 150;

    protected override void Build()
    {
        new SceneObject("System").AddComponent<QSystem>().InitDataPlayerDefault();
        string[] choice = (Choice == "" ? "hospital/4" : Choice).Split('/');
        var eye = Battle.Open(choice[0]);
        Battle.AddGrid(choice[0]);
        var yard = new ZombieYard(eye.Transform.Position);
        var entrance = SceneObject.FindFirst<BattlePlace>()!.Markers!.List("spawn_points").ElementAt(int.Parse(choice[1], CultureInfo.InvariantCulture));
        var (place, yaw) = (entrance.Vector("at"), entrance.Number("yaw"));
        var ahead = Vector3.Transform(Vector3.UnitZ, Angles.ToRotation(new Vector3(0, yaw - 25, 0)));
        eye.Transform.Position = place + ahead * 5.5f + Vector3.UnitY * 1.7f;
        eye.Transform.LookAt(place + Vector3.UnitY);
        eye.FieldOfView = 38;
        zombie = yard.Send(ZombieModel.Policeman, 17000, place, yaw, Enum.Parse<AppearanceType>(entrance.Text("entry")));
    }

    public override void Check() => Expect(zombie.livingState == ZombieLivingState.ZOMBIE_LIVING);
}
