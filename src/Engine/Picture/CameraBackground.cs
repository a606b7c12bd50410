namespace Morvane.Engine;

/// <summary>What a camera does with the picture before it draws.</summary>
public enum CameraBackground
{
    /// <summary>Fills its part of the picture with its background colour.</summary>
    Colour,

    /// <summary>Keeps the picture and draws over all that is in it: hands and gun.</summary>
    Over,

    /// <summary>Keeps the picture and its depth: what it draws can be hidden by what is there.</summary>
    Within,
}
