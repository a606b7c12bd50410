using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Simulates a camera that looks for planes in a room. While bonus zombies wait for one, it finds a
/// free spot on the floor every few seconds.
/// </summary>
public sealed class PlaneFinder : Component
{
    const string Portal = "Effects/EF_ZombiePortal";

    /// <summary>Minimum and maximum seconds of a search.</summary>
    const float Quickest = 3, Slowest = 7;

    /// <summary>Area of the search: metres from the player, and degrees to each side.</summary>
    const float Nearest = 4, Farthest = 6, Side = 35;

    float begunAt, foundAt = -1;
    int shownPercent;

    protected override void OnFrame()
    {
        if (Battle.ARZombieQueue.Count <= Battle.ARPlanes.Count || Game.player.OrNull() is not { } player)
        {
            foundAt = -1;
            return;
        }
        if (foundAt < 0)
        {
            (begunAt, shownPercent) = (Clock.Time, 0);
            foundAt = begunAt + RandomSource.Engine.Range(Quickest, Slowest);
            BattleScreen?.StartDetectPlane();
        }
        if (Clock.Time < foundAt)
        {
            ShowProgress((int)((Clock.Time - begunAt) / (foundAt - begunAt) * 100));
            return;
        }
        foundAt = -1;
        var way = Vector3.Transform(Vector3.UnitZ, Angles.ToRotation(new Vector3(0, player.Transform.EulerAngles.Y + RandomSource.Engine.Range(-Side, Side), 0)));
        if (NavigationGrid.Nearest(player.Transform.Position with { Y = 0 } + way * RandomSource.Engine.Range(Nearest, Farthest), 1, out var spot))
            Battle.AddARPlane(MakePlane(spot));
    }

    void ShowProgress(int percent)
    {
        if (percent == shownPercent)
            return;
        shownPercent = percent;
        BattleScreen?.UpdateScanningProgress(percent / 100f, false);
    }

    static SceneObject MakePlane(Vector3 spot)
    {
        var plane = new SceneObject("Plane");
        plane.Transform.Position = spot;
        new SceneObject("GroundPortal", plane.Transform, active: false).AddComponent<Effect>().Path = Portal;
        return plane;
    }
}
