using System.Numerics;
using Xunit;

namespace Morvane.Engine.Tests;

public class PlaceTests : EngineTest
{
    public static TheoryData<string> Places =>
        [.. Directory.GetFiles(Path.Combine(Resources.Folder, "Places"), "*.yaml").Select(file => Path.GetFileNameWithoutExtension(file)).Order()];

    [Theory, MemberData(nameof(Places))]
    public void Every_entrance_is_on_the_ground_and_has_a_path_to_the_player(string place)
    {
        var markers = Resources.Markers("Places/" + place)!;
        var ground = new SceneObject("ground").AddComponent<MeshCollider>();
        (ground.Model, ground.Node) = ($"Places/{markers.Text("model")}_solid", "walk");
        var walls = new SceneObject("walls").AddComponent<MeshCollider>();
        (walls.Model, walls.Node) = (ground.Model, "wall");
        var grid = new SceneObject("grid").AddComponent<NavigationGrid>();
        grid.Ground = [ground];

        var player = markers.List("stand_points").First().Vector("position");
        foreach (var entrance in markers.List("spawn_points"))
        {
            string name = entrance.Text("name");
            var at = entrance.Vector("position");
            Assert.True(Physics.Raycast(at + Vector3.UnitY, -Vector3.UnitY, out var floor), name);
            Assert.Equal(at.Y, floor.Point.Y, 0.03f);
            Assert.True(NavigationGrid.FindNearest(at, 0.5f, out var start), name);
            var agent = new SceneObject(name).AddComponent<NavigationAgent>();
            agent.Transform.Position = start;
            agent.Destination = player;
            Assert.True(Vector3.Distance(agent.Corners[^1], player) < 0.3f, $"{name} ends at {agent.Corners[^1]}");
        }
    }
}
