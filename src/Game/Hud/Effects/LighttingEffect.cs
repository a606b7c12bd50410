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

    static RandomSource Chance => RandomSource.Named("effects");

    public void StartAction(Vector3 begin, Vector3 end)
    {
        (BeginPos, EndPos, alphaMesh, playing) = (begin, end, FadeSeconds, true);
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
    /// Displaces the midpoint, then subdivides both halves, until the bolt is jagged
    /// enough. The end point itself is not added.
    /// </summary>
    public void drawingLightning(Vector3 startPoint, Vector3 endPoint, int displace)
    {
        if (displace < 2)
        {
            TempVectorDic.Add(startPoint);
            return;
        }
        var middle = (startPoint + endPoint) / 2;
        middle.X += Bend(RndX) * displace;
        middle.Y += Bend(RndY) * displace;
        middle.Z += Bend(RndZ) * displace;
        drawingLightning(startPoint, middle, displace / 2);
        drawingLightning(middle, endPoint, displace / 2);
    }

    static float Bend(Vector2 range) => Chance.Range(range.X, range.Y);

    public void drawingLightning(List<Transform> _ListNode)
    {
        TempVectorDic.Clear();
        for (int i = 0; i + 1 < _ListNode.Count; i++)
            drawingLightning(_ListNode[i].LocalPosition, _ListNode[i + 1].LocalPosition, TotalDisplace);
        if (_ListNode is [.., var last])
            EndPos = last.LocalPosition;
    }

    public void RefreshLighting(LineRenderer? LightingLine, List<Vector3> _ListNode, Vector3 LastNode)
    {
        if (LightingLine.OrNull() is { } line)
        {
            line.Points.Clear();
            line.Points.AddRange(_ListNode);
            line.Points.Add(LastNode);
        }
        foreach (var corner in _ListNode)
            Glow.OrNull()?.Emit(corner, Vector3.Zero, Chance.Range(RandomParSize.X, RandomParSize.Y), GlowSeconds, GlowColor);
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
