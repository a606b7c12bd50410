using Morvane.Engine;

namespace GFramework;

public static partial class Utils
{
    public static Color ColorFromBytes(byte r, byte g, byte b, byte a) => new(r / 255f, g / 255f, b / 255f, a / 255f);

    /// <summary>0xAARRGGBB.</summary>
    public static Color ColorFromInt(int color) => ColorFromBytes((byte)(color >> 16), (byte)(color >> 8), (byte)color, (byte)(color >> 24));

    public static bool ColorEqual(Color a, Color b) => a == b;
}
