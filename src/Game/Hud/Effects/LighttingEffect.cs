using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// A jagged lightning bolt between two points, or along a chain of them, which fades out in a fifth of a second.
/// </summary>
public sealed class LighttingEffect : Component
{
    const float FadeSeconds = 0.2f, GlowSeconds = 0.18f;

    public LineRenderer? LightingMesh;

    /// <summary>Sparks at its end.</summary>
    public Effect? SpaxParticles;

    /// <summary>Glow at its corners.</summary>
    public Effect? Glow;
    public Color GlowColor = Color.White;
    public Vector2 RandomParSize = new(0.7f, 1);
    public Vector3 BeginPos, EndPos;

    /// <summary>
    /// How jagged it is: a factor on the ranges below at the first bend, which is halved with each subdivision.
    /// </summary>
    public int TotalDisplace;
    public Vector2 RndX = new(-0.12f, 0.12f), RndY = new(-0.12f, 0.12f), RndZ = new(-0.12f, 0.12f);
    public Color BeginColor = Color.White, Endcolor = Color.White;

    /// <summary>Points along which the bolt runs, instead of straight to its end.</summary>
    public List<Transform> PosChain = [];

    /// <summary>The bolt's corners.</summary>
    [Runtime] public List<Vector3> TempVectorDic = [];

    /// <summary>Seconds until it has faded.</summary>
    [Runtime] public float alphaMesh;
    [Runtime] public bool playing;

    static RandomSource Random => RandomSource.Named("effects");

    public void StartAction(Vector3 start, Vector3 end)
    {
        (BeginPos, EndPos, alphaMesh, playing) = (start, end, FadeSeconds, true);
        (BeginColor, Endcolor) = (BeginColor.WithAlpha(1), Endcolor.WithAlpha(1));
        Play();
    }

    public void Play()
    {
        TempVectorDic.Clear();
        if (PosChain.Count == 0)
            drawingLightning(BeginPos, EndPos, TotalDisplace);
        else
            drawingLightning(PosChain);
        RefreshLighting(LightingMesh, TempVectorDic, EndPos);
        SpaxParticles.OrNull()?.Transform.Position = EndPos;
        SpaxParticles.OrNull()?.Play();
    }

    /// <summary>
    /// Displaces the midpoint, then subdivides both halves with half the displacement, until that is below 2. The end point
    /// itself is not added.
    /// </summary>
    public void drawingLightning(Vector3 startPoint, Vector3 endPoint, int displace)
    {
        if (displace < 2)
        {
            TempVectorDic.Add(startPoint);
            return;
        }
        var midpoint = (startPoint + endPoint) / 2;
        midpoint.X += PickRandom(RndX) * displace;
        midpoint.Y += PickRandom(RndY) * displace;
        midpoint.Z += PickRandom(RndZ) * displace;
        drawingLightning(startPoint, midpoint, displace / 2);
        drawingLightning(midpoint, endPoint, displace / 2);
    }

    static float PickRandom(Vector2 range) => Random.Range(range.X, range.Y);

    public void drawingLightning(List<Transform> nodes)
    {
        TempVectorDic.Clear();
        for (int i = 0; i + 1 < nodes.Count; i++)
            drawingLightning(nodes[i].LocalPosition, nodes[i + 1].LocalPosition, TotalDisplace);
        if (nodes is [.., var last])
            EndPos = last.LocalPosition;
    }

    public void RefreshLighting(LineRenderer? renderer, List<Vector3> nodes, Vector3 lastNode)
    {
        if (renderer.OrNull() is { } line)
        {
            line.Points.Clear();
            line.Points.AddRange(nodes);
            line.Points.Add(lastNode);
        }
        foreach (var corner in nodes)
            Glow.OrNull()?.Emit(corner, Vector3.Zero, Random.Range(RandomParSize.X, RandomParSize.Y), GlowSeconds, GlowColor);
    }

    protected override void OnFrame()
    {
        if (!playing || alphaMesh < 0)
            return;
        alphaMesh -= Clock.Delta;
        float alpha = Math.Max(0, alphaMesh / FadeSeconds);
        (BeginColor, Endcolor) = (BeginColor.WithAlpha(alpha), Endcolor.WithAlpha(alpha));
        if (LightingMesh.OrNull() is { } line)
            (line.StartColor, line.EndColor) = (BeginColor, Endcolor);
    }
}
