using System.Numerics;
using Morvane.Engine;

namespace Morvane.Gallery;

/// <summary>Trails behind flying objects, a lightning bolt through several points, and particles that are set by code.</summary>
public sealed class TrailsAndLines : Exhibit
{
    readonly List<Transform> flying = [];
    Effect snow = null!;
    TrailRenderer trail = null!;

    public override int Frames => 50;

    protected override void Build()
    {
        Battle.Open("biolab");
        for (int i = 0; i < 3; i++)
        {
            var sceneObject = new SceneObject("Flying");
            flying.Add(sceneObject.Transform);
            trail = sceneObject.AddComponent<TrailRenderer>();
            (trail.StartWidth, trail.EndWidth, trail.Time) = (0.16f, 0.01f, 0.45f);
            trail.StartColor = Color.Parse(i switch { 0 => "FFB52E", 1 => "62C8F5", _ => "FF4B38" });
            trail.EndColor = trail.StartColor.WithAlpha(0);
        }
        flying[0].SceneObject.AddComponent<Effect>().Path = "Effects/MyTrail";

        var bolt = new SceneObject("Bolt").AddComponent<LineRenderer>();
        bolt.Transform.Position = new Vector3(-2.5f, 2.6f, 7);
        for (int i = 0; i <= 16; i++)
            bolt.Points.Add(new Vector3(i * 0.3f, RandomSource.Engine.Range(-0.2f, 0.2f), RandomSource.Engine.Range(-0.1f, 0.1f)));
        (bolt.StartWidth, bolt.EndWidth) = (0.09f, 0.04f);
        (bolt.StartColor, bolt.EndColor) = (Color.Parse("BFE6FF"), Color.Parse("62C8F5"));

        snow = new SceneObject("Snow").AddComponent<Effect>();
        snow.PlaysWhenEnabled = false;
        snow.Path = "Effects/EF_Result";
    }

    protected override void OnFrame()
    {
        for (int i = 0; i < flying.Count; i++)
        {
            float angle = Clock.Time * 5 + i * MathF.Tau / flying.Count;
            flying[i].Position = new Vector3(MathF.Cos(angle) * 2, 1.5f + MathF.Sin(angle * 1.5f) * 0.5f, 7 + MathF.Sin(angle) * 2);
        }
        if (Clock.Frame % 5 == 0)
            snow.Emit(new Vector3(-3, 0.5f, 6), Vector3.UnitY * 0.6f, 0.09f, 5, Color.White);
        foreach (ref var flake in snow.Streams[0].Particles)
            flake.Velocity.X = MathF.Sin(Clock.Time * 4);
    }

    public override void Check()
    {
        Expect(snow.Streams[0].Count == 10);
        Expect(trail.WorldPoints.Length > 10);
    }
}
