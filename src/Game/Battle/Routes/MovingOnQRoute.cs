using Morvane.Engine;

namespace QProject;

/// <summary>Moves its object along a route, once, and then stops.</summary>
public sealed class MovingOnQRoute : Component
{
    /// <summary>Fraction of the route after which a braking object slows down.</summary>
    const double BrakingStart = 0.9;

    public QRoute? Route;

    /// <summary>Metres per second.</summary>
    public float Speed;

    /// <summary>Whether it turns the object along the route.</summary>
    public bool Rotate = true;

    /// <summary>Whether it starts from rest, and slows down before the end.</summary>
    public bool AutoBrake;
    public float MinSpeed;

    /// <summary>Change of speed per second.</summary>
    public float Accelerate;

    /// <summary>Current position on the route, 0 to 1.</summary>
    [Runtime] public float RouteFactor;
    [Runtime] public float curSpeed;

    /// <summary>Called at the end of the route.</summary>
    public Action? OnFinishedQRoute;

    protected override void OnFrame()
    {
        if (Route is not { isValid: true } route)
            return;
        RouteFactor = Math.Clamp(RouteFactor + Clock.Delta * UpdateSpeed() / route.GetLength(), 0, 1);
        Transform.Position = route.GetPositionOnRoute(RouteFactor);
        if (Rotate)
            Transform.Rotation = route.GetOrientationOnRoute(RouteFactor);
        if (RouteFactor < 1)
            return;
        Enabled = false;
        OnFinishedQRoute?.Invoke();
    }

    float UpdateSpeed()
    {
        if (!AutoBrake)
            return Speed;
        if (RouteFactor < BrakingStart)
            curSpeed += curSpeed < Speed ? Clock.Delta * Accelerate : 0;
        else if (curSpeed > MinSpeed)
            curSpeed -= Clock.Delta * Accelerate;
        return curSpeed;
    }
}
