using Morvane.Engine;

namespace QProject;

/// <summary>Sets the colour of the muzzle flash: that of the gun, or of its skin.</summary>
public sealed class FlashLightColor : Component
{
    public PointLight? FlashLight;

    /// <summary>Indexed by a number in the gun's table row.</summary>
    public List<Color> FlashColor = [];

    public void SetColor(int indexColor)
    {
        if (indexColor < FlashColor.Count)
            FlashLight.OrNull()?.Color = FlashColor[indexColor];
    }

    public void SetColor(string colorData, int indexColor)
    {
        if (QUtil.ParseColour(colorData) is { } colour)
            FlashLight.OrNull()?.Color = colour;
        else
            SetColor(indexColor);
    }
}
