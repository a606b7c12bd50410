using SkiaSharp;
using Look = Morvane.Engine.Palette;

namespace Morvane.Pictures;

/// <summary>The palette of the interface as Skia colours.</summary>
static class Palette
{
    public static readonly SKColor Void = Of(Look.Void), Slab = Of(Look.Slab);
    public static readonly SKColor Slate = Of(Look.Slate), Steel = Of(Look.Steel), Fog = Of(Look.Fog);
    public static readonly SKColor Bone = Of(Look.Bone), BoneShade = Of(Look.BoneShade);
    public static readonly SKColor Print = Of(Look.Print), PrintSoft = Of(Look.PrintSoft);
    public static readonly SKColor HiVis = Of(Look.HiVis), Gold = Of(Look.Gold), Cash = Of(Look.Cash);
    public static readonly SKColor Blood = Of(Look.Blood), BloodPrint = Of(Look.BloodPrint);
    public static readonly SKColor Armour = Of(Look.Armour), Rage = Of(Look.Rage);
    public static readonly SKColor[] Tier = [Of(Look.Tier1), Of(Look.Tier2), Of(Look.Tier3), Of(Look.Tier4)];

    public static SKColor Fade(this SKColor colour, float alpha) => colour.WithAlpha((byte)(alpha * 255));

    public static SKColor Mix(this SKColor from, SKColor to, float t) => new(
        (byte)(from.Red + (to.Red - from.Red) * t),
        (byte)(from.Green + (to.Green - from.Green) * t),
        (byte)(from.Blue + (to.Blue - from.Blue) * t), from.Alpha);

    static SKColor Of(Engine.Color colour) => new(Byte(colour.R), Byte(colour.G), Byte(colour.B));

    static byte Byte(float fraction) => (byte)MathF.Round(fraction * 255);
}
