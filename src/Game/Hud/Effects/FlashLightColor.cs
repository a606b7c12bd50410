using Morvane.Engine;

namespace QProject;

/// <summary>The colour of the light at the muzzle: that of the gun, or of its skin.</summary>
public sealed class FlashLightColor : Component
{
    public PointLight? FlashLight;

    /// <summary>By the number that a gun has in its table.</summary>
    public List<Color> FlashColor = [];

    public void SetColor(int indexColor)
    {
        if (indexColor < FlashColor.Count)
            FlashLight.OrNull()?.Color = FlashColor[indexColor];
    }

    public void SetColor(string colorData, int indexColor)
    {
        if (QUtil.ReadColour(colorData) is { } colour)
            FlashLight.OrNull()?.Color = colour;
        else
            SetColor(indexColor);
    }
}
