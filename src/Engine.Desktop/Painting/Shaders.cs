namespace Morvane.Engine.Desktop.Painting;

/// <summary>All shader programs, compiled for one quality.</summary>
sealed class Shaders : IDisposable
{
    public const int MaxBlobShadows = 32;

    public Quality Quality { get; }
    public int LightsOnPlace { get; }
    public int LightsOnFigure { get; }

    public ShaderProgram Place { get; }

    /// <summary>
    /// In low quality a variant without dynamic lights, which is enough for most frames;
    /// otherwise the same as <see cref="Place"/>.
    /// </summary>
    public ShaderProgram PlainPlace { get; }

    public ShaderProgram PlaceDepth { get; }
    public ShaderProgram Figure { get; }
    public ShaderProgram FigureDepth { get; }
    public ShaderProgram Outline { get; }
    public ShaderProgram BlobShadow { get; }
    public ShaderProgram Particle { get; }
    public ShaderProgram Screen { get; }
    public ShaderProgram Blur { get; }
    public ShaderProgram Overlay { get; }
    public ShaderProgram AmbientOcclusion { get; }
    public ShaderProgram AmbientOcclusionBlur { get; }

    public Shaders(Quality quality)
    {
        Quality = quality;
        (LightsOnPlace, LightsOnFigure) = quality switch { Quality.Low => (3, 0), Quality.Medium => (8, 4), _ => (LightList.MaxLights, 8) };
        string definitions = $"#version 330\n#define QUALITY {(int)quality}\n"
            + $"#define MAX_LIGHTS {LightList.MaxLights}\n#define MAX_BLOB_SHADOWS {MaxBlobShadows}\n";
        Place = new ShaderProgram(definitions + "#define DYNAMIC_LIGHTS 1\n", "place.vert", "lighting.glsl", "place.frag");
        PlainPlace = quality == Quality.Low
            ? new ShaderProgram(definitions + "#define DYNAMIC_LIGHTS 0\n", "place.vert", "lighting.glsl", "place.frag")
            : Place;
        PlaceDepth = new ShaderProgram(definitions, "place.vert", "empty.frag");
        Figure = new ShaderProgram(definitions, "figure.vert", "lighting.glsl", "dissolve.glsl", "figure.frag");
        FigureDepth = new ShaderProgram(definitions, "figure.vert", "dissolve.glsl", "figure_depth.frag");
        Outline = new ShaderProgram(definitions, "figure.vert", "dissolve.glsl", "outline.frag");
        BlobShadow = new ShaderProgram(definitions, "blob_shadow.vert", "blob_shadow.frag");
        Particle = new ShaderProgram(definitions, "particle.vert", "lighting.glsl", "depth.glsl", "particle.frag");
        Screen = new ShaderProgram(definitions, "full_screen.vert", "screen_effects.frag");
        Blur = new ShaderProgram(definitions, "full_screen.vert", "blur.frag");
        Overlay = new ShaderProgram(definitions, "full_screen.vert", "overlay.frag");
        AmbientOcclusion = new ShaderProgram(definitions, "full_screen.vert", "depth.glsl", "ambient_occlusion.frag");
        AmbientOcclusionBlur = new ShaderProgram(definitions, "full_screen.vert", "ambient_occlusion_blur.frag");
    }

    public void Dispose()
    {
        if (PlainPlace != Place)
            PlainPlace.Dispose();
        ShaderProgram[] programs =
        [
            Place, PlaceDepth, Figure, FigureDepth, Outline, BlobShadow, Particle,
            Screen, Blur, Overlay, AmbientOcclusion, AmbientOcclusionBlur,
        ];
        foreach (var program in programs)
            program.Dispose();
    }
}
