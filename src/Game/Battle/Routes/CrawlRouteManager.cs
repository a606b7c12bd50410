using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Routes along ceilings and walls. A zombie on such a route has the nearest surface under its feet.</summary>
public sealed class CrawlRouteManager : RouteManager<CrawlRouteManager>
{
    const float Reach = 1.5f;

    /// <summary>Number of segments per route. Routes need many because they lead over railings and around corners.</summary>
    const int SegmentCount = 96;

    /// <summary>
    /// Directions across a route in which surfaces are searched. Below comes first, because a crawler on the floor
    /// would otherwise stand on a wall beside it.
    /// </summary>
    static readonly Vector3[] sides = [-Vector3.UnitY, Vector3.UnitY, Vector3.UnitX, -Vector3.UnitX];

    public override void Init()
    {
        foreach (var route in GetComponentsInChildren<QRoute>())
            route.numSegments = SegmentCount;
        base.Init();
        foreach (var route in routes)
            if (route.isValid)
                ProjectOntoSurfaces(route);
    }

    static void ProjectOntoSurfaces(QRoute route)
    {
        for (int i = 0; i < route.positions!.Length; i++)
        {
            var rotation = route.orientations![i];
            var up = Vector3.UnitY;
            float nearest = Reach;
            foreach (var side in sides)
            {
                var direction = Vector3.Transform(side, rotation);
                if (Physics.Raycast(route.positions[i], direction, out var hit, nearest, GlobalLayersMask.GroundMask) && hit.Distance < nearest)
                    (up, nearest) = (hit.Normal, hit.Distance);
            }
            if (route.positions[i].Y > route.ceiling)
                up = -Vector3.UnitY;                // ceilings block nothing, so rays do not find them
            route.orientations[i] = Angles.LookRotation(Vector3.Transform(Vector3.UnitZ, rotation), up);
        }
    }
}
