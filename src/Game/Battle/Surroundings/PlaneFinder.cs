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
    const float MinSearchSeconds = 3, MaxSearchSeconds = 7;

    /// <summary>Area of the search: metres from the player, and degrees to each side.</summary>
    const float MinDistance = 4, MaxDistance = 6, MaxAngle = 35;

    float startTime, endTime = -1;
    int shownPercent;

    protected override void OnFrame()
    {
        if (Battle.ARZombieQueue.Count <= Battle.ARPlanes.Count || Game.player.OrNull() is not { } player)
        {
            endTime = -1;
            return;
        }
        if (endTime < 0)
        {
            (startTime, shownPercent) = (Clock.Time, 0);
            endTime = startTime + RandomSource.Engine.Range(MinSearchSeconds, MaxSearchSeconds);
            BattleScreen?.StartDetectPlane();
        }
        if (Clock.Time < endTime)
        {
            ShowProgress((int)((Clock.Time - startTime) / (endTime - startTime) * 100));
            return;
        }
        endTime = -1;
        float yaw = player.Transform.EulerAngles.Y + RandomSource.Engine.Range(-MaxAngle, MaxAngle);
        var direction = Vector3.Transform(Vector3.UnitZ, Angles.ToRotation(new Vector3(0, yaw, 0)));
        var target = player.Transform.Position with { Y = 0 } + direction * RandomSource.Engine.Range(MinDistance, MaxDistance);
        if (NavigationGrid.FindNearest(target, maxDistance: 1, out var position))
            Battle.AddARPlane(CreatePlane(position));
    }

    void ShowProgress(int percent)
    {
        if (percent == shownPercent)
            return;
        shownPercent = percent;
        BattleScreen?.UpdateScanningProgress(percent / 100f, forceUpdate: false);
    }

    static SceneObject CreatePlane(Vector3 position)
    {
        var plane = new SceneObject("Plane");
        plane.Transform.Position = position;
        new SceneObject("GroundPortal", plane.Transform, active: false).AddComponent<Effect>().Path = Portal;
        return plane;
    }
}
