using System.Numerics;
using Morvane.Engine;

namespace QProject;

public static partial class QUtil
{
    /// <summary>Gives a sprite the atlas that holds its picture, and tells whether there is one.</summary>
    public static bool CheckAtlatHaveSprite(Sprite sprite)
    {
        sprite.Transform.LocalRotation = Quaternion.Identity;
        sprite.Atlas = Atlas.With(sprite.SpriteName);
        return sprite.Atlas != null;
    }

    /// <summary>The same for the picture of a glove.</summary>
    public static bool CheckAtlasGloveHaveSprite(Sprite sprite) => CheckAtlatHaveSprite(sprite);
}
