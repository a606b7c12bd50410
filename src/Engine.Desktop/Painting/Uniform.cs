namespace Morvane.Engine.Desktop.Painting;

/// <summary>The values that shaders take, named there as here but for the small first letter.</summary>
enum Uniform
{
    View, Model, Bones, Inflate,
    Eye, FogColour, FogDensity, Exposure, LampCount, LampPlace, LampColour, LampAim,
    Kind, ColourMap, NormalMap, LightMap, GlowMap, ShadowMap, ShadowView, ShadowSun, ShadowStrength,
    Ambient, SunTowards, SunColour, Shines, Tint, Flash, Glow, GlossFactor, Dissolved, Colour,
    Spots,
    Picture, Depth, Range, Light, Lit, Soft, Nearer,
    Amount, Reach, Bend, Way, Cover,
    ClipTurn, ClipShift, ClipHardness,
}
