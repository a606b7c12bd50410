using System.Numerics;
using Morvane.Engine;

namespace QProject;

public static partial class QUtil
{
    /// <summary>
    /// Lets a sprite use whichever atlas has its picture, and resets its rotation. Returns whether there is such an atlas.
    /// </summary>
    public static bool CheckAtlatHaveSprite(Sprite sprite)
    {
        sprite.Transform.LocalRotation = Quaternion.Identity;
        sprite.Atlas = null;
        return Atlas.FindContaining(sprite.SpriteName) != null;
    }

    /// <summary>Shows a picture in its natural size, with an optional scale. Returns whether an atlas has it.</summary>
    public static bool ShowSprite(Sprite sprite, string name, Vector3? scale = null)
    {
        sprite.SpriteName = name;
        if (!CheckAtlatHaveSprite(sprite))
            return false;
        sprite.ResetToNaturalSize();
        sprite.Transform.LocalScale = scale ?? sprite.Transform.LocalScale;
        return true;
    }

    /// <summary>Whether an atlas has the picture of a glove.</summary>
    public static bool CheckAtlasGloveHaveSprite(Sprite sprite) => CheckAtlatHaveSprite(sprite);
}
