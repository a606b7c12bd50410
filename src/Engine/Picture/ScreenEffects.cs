using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// What is done to the whole picture of the scene cameras, below the widgets; only the curtain covers those as well. All of it
/// runs in real time.
/// </summary>
public static class ScreenEffects
{
    sealed class State
    {
        public float Grey, Blur, BlurReach = 1, Backdrop;
        public Vector2 FishEye;
        public Color Flash = Color.Clear, CurtainFrom = Color.Clear, CurtainTo = Color.Clear;
        public float FlashStart, FlashSeconds, CurtainStart, CurtainSeconds;
    }

    static readonly PerRun<State> state = new(() => new State());

    /// <summary>0 is in colour, 1 in black and white.</summary>
    public static float Grey
    {
        get => state.Value.Grey;
        set => state.Value.Grey = Math.Clamp(value, 0, 1);
    }

    /// <summary>How strongly the picture is drawn out from its middle; 0 is sharp, 2 a sharp middle in a smear.</summary>
    public static float RadialBlur
    {
        get => state.Value.Blur;
        set => state.Value.Blur = Math.Max(value, 0);
    }

    /// <summary>How far the radial blur reaches; 1 is a twentieth of the picture.</summary>
    public static float RadialBlurReach
    {
        get => state.Value.BlurReach;
        set => state.Value.BlurReach = Math.Max(value, 0);
    }

    /// <summary>How much the picture bulges, across and up.</summary>
    public static Vector2 FishEye
    {
        get => state.Value.FishEye;
        set => state.Value.FishEye = value;
    }

    /// <summary>0 shows the scene as it is, 1 blurred and dark, as ground for a dialog.</summary>
    public static float Backdrop
    {
        get => state.Value.Backdrop;
        set => state.Value.Backdrop = Math.Clamp(value, 0, 1);
    }

    /// <summary>Lays a colour over the scene that fades away; a later flash takes the place of an earlier one.</summary>
    public static void Flash(Color color, float seconds)
    {
        var now = state.Value;
        (now.Flash, now.FlashStart, now.FlashSeconds) = (color, Clock.RealTime, seconds);
    }

    /// <summary>The colour of the flash as it is now.</summary>
    public static Color FlashNow
    {
        get
        {
            var now = state.Value;
            float left = now.FlashSeconds > 0 ? 1 - (Clock.RealTime - now.FlashStart) / now.FlashSeconds : 0;
            return now.Flash.WithAlpha(now.Flash.A * Math.Clamp(left, 0, 1));
        }
    }

    /// <summary>Lets a colour come or go over everything, widgets included: black to close, clear to open.</summary>
    public static void FadeTo(Color color, float seconds)
    {
        var now = state.Value;
        var from = Curtain;
        // From and to clear only the cover changes, not the colour.
        if (color.A <= 0)
            color = from.WithAlpha(0);
        else if (from.A <= 0)
            from = color.WithAlpha(0);
        (now.CurtainFrom, now.CurtainTo, now.CurtainStart, now.CurtainSeconds) = (from, color, Clock.RealTime, seconds);
    }

    /// <summary>What covers everything now.</summary>
    public static Color Curtain
    {
        get
        {
            var now = state.Value;
            return now.CurtainSeconds <= 0
                ? now.CurtainTo
                : Color.Lerp(now.CurtainFrom, now.CurtainTo, (Clock.RealTime - now.CurtainStart) / now.CurtainSeconds);
        }
    }
}
