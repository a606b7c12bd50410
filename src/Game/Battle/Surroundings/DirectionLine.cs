using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>The way that an arrow of the crossbow will take, worked out anew in every frame.</summary>
public sealed class DirectionLine : Component
{
    /// <summary>Metres between two points, and to the last, while the player rages: arrows then fly nearly straight.</summary>
    const float StraightStep = 0.75f, StraightLength = 100;
    const float FlightSeconds = 5;

    /// <summary>Seconds between two points at least, however fast frames come.</summary>
    const float FinestStep = 1 / 120f;

    static readonly PerRun<float> speed = new(() => 50), ratio = new(() => 1);

    /// <summary>Metres a second at the start.</summary>
    public static float velocity { get => speed.Value; set => speed.Value = value; }

    /// <summary>How coarse the points are, against the length of a frame.</summary>
    public static float speedRatio { get => ratio.Value; set => ratio.Value = value; }

    /// <summary>Takes the points into the world. Nothing is drawn: arrows fly nearly as straight as one aims.</summary>
    public LineRenderer? lines;

    /// <summary>x along the shot, y up, from the bow on.</summary>
    [Runtime] public List<Vector3> points = [];

    protected override void OnEnabled()
    {
        if (Game.GetCurEquipedGun(DataPlayerDefault.Default_SlotEqui1) is not { } weapon)
            return;
        speedRatio = weapon.arrowSpeedRatio;
        if (Game.player.OrNull()?.IsPow() != true)  // the line goes and comes back with each reload, and a rage outlasts that
            velocity = weapon.arrowVelocity;
    }

    protected override void OnFrame()
    {
        if (Game.player.OrNull() is not { } player)
            return;
        float pitch = -player.Transform.EulerAngles.X * Angles.ToRadians, fall = Physics.Gravity.Length();
        points.Clear();
        points.Add(Vector3.Zero);
        if (player.IsPow())
            FlyStraight(pitch, fall);
        else
            Fly(pitch, fall);
        Transform.LocalEulerAngles = Transform.LocalEulerAngles with { X = -player.Transform.LocalEulerAngles.X };
    }

    void FlyStraight(float pitch, float fall)
    {
        float x = 0;
        do
        {
            x += StraightStep;
            float t = x / (velocity * MathF.Cos(pitch));
            points.Add(new Vector3(x, x * MathF.Tan(pitch) - 0.5f * fall * t * t, 0));
        }
        while (x < StraightLength && Clock.Delta > 0);
    }

    void Fly(float pitch, float fall)
    {
        float t = 0, step = Clock.Delta > 0 ? MathF.Max(Clock.Delta, FinestStep) * speedRatio : 0;
        do
        {
            t += step;
            points.Add(new Vector3(velocity * MathF.Cos(pitch) * t, velocity * MathF.Sin(pitch) * t - 0.5f * fall * t * t, 0));
        }
        while (t is > 0 and < FlightSeconds);
    }
}
