using System.Numerics;
using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Battle;

public class RouteTests : IsolatedTest
{
    static QRoute CreateStraightRoute(float length, Transform? parent = null)
    {
        var routeObject = new SceneObject("Route", parent);
        routeObject.AddComponent<Spline>().Points = [Vector3.Zero, new(0, 0, length)];
        var route = routeObject.AddComponent<QRoute>();
        route.CalculateSegments();
        return route;
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(0.5f, 5)]
    [InlineData(0.99f, 9.9f)]
    [InlineData(1, 10)]
    [InlineData(1.5f, 10)]
    public void A_position_on_a_route_is_interpolated_between_its_samples(float fraction, float metres)
    {
        var route = CreateStraightRoute(10);
        Assert.Equal(metres, route.GetPositionOnRoute(fraction).Z, 0.001f);
        Assert.Equal(0, Angles.Between(Vector3.UnitZ, Vector3.Transform(Vector3.UnitZ, route.GetOrientationOnRoute(fraction))), 0.1f);
    }

    [Fact]
    public void An_unknown_route_number_returns_the_first_route()
    {
        var routes = new SceneObject("CrawlRoutes").AddComponent<CrawlRouteManager>();
        var first = CreateStraightRoute(1, routes.Transform);
        var second = CreateStraightRoute(2, routes.Transform);
        CreateStraightRoute(3, routes.Transform).SceneObject.SetActive(false);
        routes.Init();
        Assert.Equal([first, second, first, first], [routes.GetRoute(0), routes.GetRoute(1), routes.GetRoute(2), routes.GetRoute(9)]);
    }

    [Fact]
    public void A_mover_reaches_the_end_of_its_route_once()
    {
        var mover = new SceneObject("Camera").AddComponent<MovingOnQRoute>();
        int arrivals = 0;
        (mover.Route, mover.Speed, mover.OnFinishedQRoute) = (CreateStraightRoute(0.01f), 3, () => arrivals++);
        for (int frame = 0; frame < 3; frame++)
            GameLoop.Frame(0.02f);
        Assert.Equal((1, 0.01f, false), (arrivals, mover.Transform.Position.Z, mover.Enabled));
    }

    [Fact]
    public void A_braking_mover_starts_from_rest_and_arrives_slowly()
    {
        var mover = new SceneObject("Camera").AddComponent<MovingOnQRoute>();
        (mover.Route, mover.Speed, mover.Accelerate, mover.MinSpeed, mover.AutoBrake) = (CreateStraightRoute(20), 4, 8, 0.8f, true);
        float fastest = 0;
        for (int frame = 0; frame < 1000 && mover.Enabled; frame++)
        {
            GameLoop.Frame(0.02f);
            fastest = Math.Max(fastest, mover.curSpeed);
        }
        Assert.False(mover.Enabled);
        Assert.InRange(fastest, 4, 4.17f);
        Assert.InRange(mover.curSpeed, 0.6f, 0.81f);
    }

    [Theory]
    [InlineData(PlayStyle.Once, 1.25f, 1)]
    [InlineData(PlayStyle.Loop, 1.25f, 0.25f)]
    [InlineData(PlayStyle.PingPong, 1.25f, 0.75f)]
    public void A_camera_on_a_curve_stops_loops_or_turns_back(PlayStyle mode, float time, float expected) =>
        Assert.Equal(expected, SplineAnimatorCamera.WrapValue(time, 0, 1, mode), 0.0001f);
}
