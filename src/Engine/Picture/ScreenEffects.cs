using System.Numerics;

namespace Morvane.Engine;

/// <summary>Effects on the whole image of the scene cameras. Widgets are drawn over them.</summary>
public static class ScreenEffects
{
    sealed class State
    {
        public float Grey, Blur, BlurLength = 1;
        public Vector2 FishEye;
    }

    static readonly PerRun<State> state = new(() => new State());

    /// <summary>0 is in colour, 1 in black and white.</summary>
    public static float Grey
    {
        get => state.Value.Grey;
        set => state.Value.Grey = Math.Clamp(value, 0, 1);
    }

    /// <summary>Strength of the radial blur: 0 is sharp, 2 leaves only the centre sharp.</summary>
    public static float RadialBlur
    {
        get => state.Value.Blur;
        set => state.Value.Blur = Math.Max(value, 0);
    }

    /// <summary>Length of the radial blur; 1 is a twentieth of the image.</summary>
    public static float RadialBlurLength
    {
        get => state.Value.BlurLength;
        set => state.Value.BlurLength = Math.Max(value, 0);
    }

    /// <summary>Strength of the fisheye distortion, horizontally and vertically.</summary>
    public static Vector2 FishEye
    {
        get => state.Value.FishEye;
        set => state.Value.FishEye = value;
    }
}
