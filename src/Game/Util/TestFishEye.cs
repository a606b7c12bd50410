using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Bends the picture for a moment.</summary>
public sealed class TestFishEye : Component
{
    /// <summary>Seconds that it lasts, and how strongly over the share of that.</summary>
    public float timing = 0.3f;
    public Curve CurAnimation = new(new(0, 0), new(0.3f, 0.12f), new(1, 0));

    /// <summary>Set to bend the picture.</summary>
    [Runtime] public bool testNao;
    [Runtime] public float countAnim;

    protected override void OnFrame()
    {
        if (testNao)
            (testNao, countAnim) = (false, timing);
        if (countAnim <= 0)
            return;
        countAnim -= Clock.Delta;
        ScreenEffects.FishEye = countAnim > 0 ? new Vector2(CurAnimation.At(1 - countAnim / timing)) : Vector2.Zero;
    }
}
