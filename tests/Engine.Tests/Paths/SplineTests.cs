using System.Numerics;
using Xunit;

namespace Morvane.Engine.Tests;

public class SplineTests : EngineTest
{
    static Spline CreateSpline(params Vector3[] points)
    {
        var spline = new SceneObject("route").AddComponent<Spline>();
        spline.Points = [.. points];
        return spline;
    }

    static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 0.02f, $"{actual} is not {expected}");

    [Fact]
    public void A_fraction_of_the_length_gives_a_position_independent_of_the_point_spacing()
    {
        var route = CreateSpline(new(0, 0, 0), new(0, 0, 1), new(0, 0, 10));
        route.Transform.Position = new(5, 0, 0);
        Assert.Equal(10, route.Length, 0.01f);
        AssertNear(new(5, 0, 5), route.GetPosition(0.5f));
        AssertNear(new(5, 0, 0), route.GetPosition(0));
        AssertNear(new(5, 0, 10), route.GetPosition(1.5f));
        AssertNear(Vector3.UnitZ, Vector3.Transform(Vector3.UnitZ, route.GetRotation(0.3f)));
    }

    [Fact]
    public void A_spline_passes_smoothly_through_every_point()
    {
        var route = CreateSpline(new(0, 0, 0), new(5, 0, 5), new(10, 0, 0));
        AssertNear(new(5, 0, 5), route.GetPosition(0.5f));
        AssertNear(Vector3.UnitX, Vector3.Transform(Vector3.UnitZ, route.GetRotation(0.5f)));
        for (float fraction = 0; fraction < 0.99f; fraction += 0.01f)
            Assert.Equal(route.Length / 100, Vector3.Distance(route.GetPosition(fraction), route.GetPosition(fraction + 0.01f)), 0.02f);
    }

    [Fact]
    public void The_nearest_point_gets_more_accurate_with_each_refinement()
    {
        var route = CreateSpline(new(0, 0, 0), new(0, 0, 100));
        var point = new Vector3(3, 0, 41.3f);
        Assert.Equal(0.413f, route.FindNearest(point, 8), 0.001f);
        AssertNear(new(-3, 0, 0), route.GetOffsetTo(point, 12));
        Assert.True(Vector3.Distance(route.GetOffsetTo(point, 0), new(-3, 0, 0)) > 0.3f);
    }
}
