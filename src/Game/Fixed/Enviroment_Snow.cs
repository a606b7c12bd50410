using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Snow falls thinly until a gust drives it across the scene.</summary>
public sealed class Enviroment_Snow : Component
{
    public Effect? SnowParticles;

    /// <summary>Shortest and longest calm, in seconds.</summary>
    public Vector2 sleepTime = new(5, 10);

    /// <summary>Strength of the wind over a gust.</summary>
    public Curve CurverParAnim = new(Vector2.Zero, new(0.4f, 20), new(1, 0));

    /// <summary>Seconds of a gust.</summary>
    public float Duration = 3;

    /// <summary>A gust's curve is divided by this.</summary>
    public float StrengtWind = 5;

    /// <summary>A gust begins in the next step.</summary>
    [Runtime] public bool StartNow;
    [Runtime] public bool IsRandom;
    [Runtime] public bool TurnFrequence = true;

    // Seconds into the gust and into the calm, and how long the calm lasts.
    [Runtime] public float timeCount, timeCountFrequence;
    [Runtime] public int durationFrequence = 5;

    /// <summary>-1 or 1, along x.</summary>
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
        var wind = new Vector3(CurverParAnim.At(timeCount / Duration) / StrengtWind * directionPar, 0, 0);
        foreach (var stream in SnowParticles!.Streams)
            foreach (ref var flake in stream.Particles)
                flake.Speed = wind;
        if (timeCount <= Duration)
            return;
        SnowParticles.Rate = RandomSource.Engine.Next(10, 15);
        (IsRandom, TurnFrequence, timeCountFrequence) = (false, true, 0);
        durationFrequence = (int)RandomSource.Engine.Range(sleepTime.X, sleepTime.Y);
    }
}
