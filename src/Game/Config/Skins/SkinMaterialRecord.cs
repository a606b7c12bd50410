using Morvane.Engine;

namespace QProject;

/// <summary>The surface of a gun or glove with a skin.</summary>
public sealed class SkinMaterialRecord
{
    /// <summary>The gun, by <see cref="ItemConfig.picName"/>.</summary>
    public string picName;

    /// <summary>Number of the skin.</summary>
    public int skin;

    /// <summary>Name of the finish in the scripts that paint it.</summary>
    public string finish;

    /// <summary>Texture with the colours.</summary>
    [Unique] public string colours;

    /// <summary>Texture with the parts that glow.</summary>
    public string glow;

    /// <summary>Factor on the gun's own gloss, because paint shines less than steel.</summary>
    public float gloss;

    public void ApplySkin(Figure figure) => (figure.ColourTexture, figure.GlowTexture, figure.Gloss) = (colours, glow, gloss);
}
