using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Light snow, which gusts sometimes blow across the scene.</summary>
public sealed class Enviroment_Snow : Component
{
    public Effect? SnowParticles;

    /// <summary>Minimum and maximum seconds between two gusts.</summary>
    public Vector2 sleepTime = new(5, 10);

    /// <summary>Strength of the wind during a gust.</summary>
    public Curve CurverParAnim = new(Vector2.Zero, new(0.4f, 20), new(1, 0));

    /// <summary>Duration of a gust in seconds.</summary>
    public float Duration = 3;

    /// <summary>Divisor for the strength of the wind.</summary>
    public float StrengtWind = 5;

    /// <summary>Whether a gust starts in the next step.</summary>
    [Runtime] public bool StartNow;
    [Runtime] public bool IsRandom;
    [Runtime] public bool TurnFrequence = true;

    // Seconds since the start of the gust and of the calm, and the duration of the calm.
    [Runtime] public float timeCount, timeCountFrequence;
    [Runtime] public int durationFrequence = 5;

    /// <summary>Direction of the wind along the x axis: -1 or 1.</summary>
    [Runtime] public int directionPar = 1;

    protected override void OnPhysicsStep()
    {
        if (SnowParticles == null)
            return;
        if (StartNow)
            BeginGust();
        if (IsRandom)
            Blow();
        if (!TurnFrequence)
            return;
        timeCountFrequence += Clock.Delta;
        if (timeCountFrequence > durationFrequence)
            (TurnFrequence, StartNow) = (false, true);
    }

    void BeginGust()
    {
        SnowParticles!.Rate = RandomSource.Engine.Next(30, 50);
        (IsRandom, StartNow, timeCount) = (true, false, 0);
        foreach (var child in SnowParticles.Transform)
            child.SceneObject.SetActive(true);
        directionPar = RandomSource.Engine.Next(0, 100) < 51 ? -1 : 1;
    }

    void Blow()
    {
        timeCount += Clock.Delta;
        var wind = new Vector3(CurverParAnim.Evaluate(timeCount / Duration) / StrengtWind * directionPar, 0, 0);
        foreach (var stream in SnowParticles!.Streams)
            foreach (ref var flake in stream.Particles)
                flake.Velocity = wind;
        if (timeCount <= Duration)
            return;
        SnowParticles.Rate = RandomSource.Engine.Next(10, 15);
        (IsRandom, TurnFrequence, timeCountFrequence) = (false, true, 0);
        durationFrequence = (int)RandomSource.Engine.Range(sleepTime.X, sleepTime.Y);
    }
}
