using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Distorts the picture with a fisheye effect for a moment.</summary>
public sealed class TestFishEye : Component
{
    /// <summary>Duration in seconds.</summary>
    public float timing = 0.3f;

    /// <summary>Strength of the effect, by the fraction of the duration that has passed.</summary>
    public Curve CurAnimation = new(new(0, 0), new(0.3f, 0.12f), new(1, 0));

    /// <summary>Set it to start the effect.</summary>
    [Runtime] public bool testNao;
    [Runtime] public float countAnim;

    protected override void OnFrame()
    {
        if (testNao)
            (testNao, countAnim) = (false, timing);
        if (countAnim <= 0)
            return;
        countAnim -= Clock.Delta;
        ScreenEffects.FishEye = countAnim > 0 ? new Vector2(CurAnimation.Evaluate(1 - countAnim / timing)) : Vector2.Zero;
    }
}
