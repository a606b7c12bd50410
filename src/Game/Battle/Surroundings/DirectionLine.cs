using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>The path that an arrow of the crossbow will take, computed again every frame.</summary>
public sealed class DirectionLine : Component
{
    /// <summary>
    /// Metres between two points, and total length, while the player is in a rage. Arrows then fly almost straight.
    /// </summary>
    const float StraightStep = 0.75f, StraightLength = 100;

    /// <summary>Length of the path at other times, in seconds of flight.</summary>
    const float FlightSeconds = 5;

    /// <summary>Minimum seconds between two points, even at high frame rates.</summary>
    const float MinStepSeconds = 1 / 120f;

    static readonly PerRun<float> speed = new(() => 50), ratio = new(() => 1);

    /// <summary>Initial speed in metres per second.</summary>
    public static float velocity { get => speed.Value; set => speed.Value = value; }

    /// <summary>Seconds between two points, as a factor on the length of a frame.</summary>
    public static float speedRatio { get => ratio.Value; set => ratio.Value = value; }

    /// <summary>
    /// Only its transform is used, to convert the points to world space. It draws no line, because arrows fly almost as
    /// straight as the player aims.
    /// </summary>
    public LineRenderer? lines;

    /// <summary>Points relative to the bow: x along the shot, y up.</summary>
    [Runtime] public List<Vector3> points = [];

    protected override void OnEnabled()
    {
        if (Game.GetCurEquipedGun(DataPlayerDefault.Default_SlotEqui1) is not { } weapon)
            return;
        speedRatio = weapon.arrowSpeedRatio;
        if (Game.player.OrNull()?.IsPow() != true)  // the line is enabled again after each reload, and a rage lasts longer than that
            velocity = weapon.arrowVelocity;
    }

    protected override void OnFrame()
    {
        if (Game.player.OrNull() is not { } player)
            return;
        float pitch = -player.Transform.EulerAngles.X * Angles.ToRadians, gravity = Physics.Gravity.Length();
        points.Clear();
        points.Add(Vector3.Zero);
        if (player.IsPow())
            ComputeStraightPath(pitch, gravity);
        else
            ComputeCurvedPath(pitch, gravity);
        Transform.LocalEulerAngles = Transform.LocalEulerAngles with { X = -player.Transform.LocalEulerAngles.X };
    }

    void ComputeStraightPath(float pitch, float gravity)
    {
        float x = 0;
        do
        {
            x += StraightStep;
            float t = x / (velocity * MathF.Cos(pitch));
            points.Add(new Vector3(x, x * MathF.Tan(pitch) - 0.5f * gravity * t * t, 0));
        }
        while (x < StraightLength && Clock.Delta > 0);
    }

    void ComputeCurvedPath(float pitch, float gravity)
    {
        float t = 0, step = Clock.Delta > 0 ? MathF.Max(Clock.Delta, MinStepSeconds) * speedRatio : 0;
        do
        {
            t += step;
            points.Add(new Vector3(velocity * MathF.Cos(pitch) * t, velocity * MathF.Sin(pitch) * t - 0.5f * gravity * t * t, 0));
        }
        while (t is > 0 and < FlightSeconds);
    }
}
