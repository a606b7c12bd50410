namespace Morvane.Engine;

/// <summary>What a camera does with the existing image before it draws.</summary>
public enum CameraBackground
{
    /// <summary>Fills its area with its background colour.</summary>
    Colour,

    /// <summary>Keeps the image, and draws over everything in it. Used for hands and gun.</summary>
    Over,

    /// <summary>Keeps the image and its depth buffer, so that existing objects can hide what it draws.</summary>
    Within,
}
