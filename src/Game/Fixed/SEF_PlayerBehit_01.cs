using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>The mark of an attack on the screen, at one of four positions, each with its own rotation.</summary>
public sealed class SEF_PlayerBehit_01 : Component
{
    public Effect? MainPar;

    /// <summary>0 to 3 for the four positions. With any other number the mark keeps its position.</summary>
    public int ParType;
    public float ParSize = 1.2f;
    public Vector3 pos1, pos2, pos3, pos4;

    /// <summary>Degrees.</summary>
    public float rot1, rot2 = -90, rot3 = 180, rot4 = 90;

    /// <summary>If set while the game is running, plays the mark once, for testing.</summary>
    public bool testPar;

    protected override void OnFrame()
    {
        if (!testPar)
            return;
        testPar = false;
        Play();
    }

    public void Play(int typePar)
    {
        ParType = typePar;
        Play();
    }

    public void Play()
    {
        if (MainPar.OrNull() is not { } trace)
            return;
        (trace.Transform.LocalPosition, trace.StartRotation) = ParType switch
        {
            0 => (pos1, rot1),
            1 => (pos2, rot2),
            2 => (pos3, rot3),
            3 => (pos4, rot4),
            _ => (trace.Transform.LocalPosition, trace.StartRotation),
        };
        trace.SizeFactor = ParSize;
        trace.Play();
    }
}
