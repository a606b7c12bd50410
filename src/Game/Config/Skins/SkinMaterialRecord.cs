using Morvane.Engine;

namespace QProject;

/// <summary>How the surfaces of a gun or glove look in a skin.</summary>
public sealed class SkinMaterialRecord
{
    /// <summary>The gun, by <see cref="ItemConfig.picName"/>, and the skin's number.</summary>
    public string picName;
    public int skin;

    /// <summary>The painter's name for the look.</summary>
    public string finish;

    /// <summary>Pictures: the colours, and the light that the skin gives by itself.</summary>
    [Unique] public string colours;
    public string glow;

    /// <summary>What is left of the gun's own gloss: paint shines less than steel.</summary>
    public float gloss;

    public void PutOn(Figure figure) => (figure.ColourPicture, figure.GlowPicture, figure.Gloss) = (colours, glow, gloss);
}
