using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// Converts files to the game's coordinate system. glTF files are right-handed; the game is left-handed: x right, y up, z
/// forward. One axis is mirrored when a file is read, so that only the loaders deal with the difference. Triangles keep
/// their order, because in a left-handed view they are still counter-clockwise on the screen.
/// </summary>
public sealed class CoordinateSystem
{
    /// <summary>Characters, creatures, hats and shields look along +z in the file, and along +z in the game.</summary>
    public static readonly CoordinateSystem Characters = new(new Vector3(-1, 1, 1));

    /// <summary>Places, guns and hands look along -z in the file, and along +z in the game.</summary>
    public static readonly CoordinateSystem PlacesAndGuns = new(new Vector3(1, 1, -1));

    readonly Vector3 signs;
    readonly Matrix4x4 mirror;

    CoordinateSystem(Vector3 signs)
    {
        this.signs = signs;
        mirror = Matrix4x4.CreateScale(signs);
    }

    /// <summary>Returns the coordinate system of a file, which depends on its top folder below content/.</summary>
    public static CoordinateSystem Of(string path) =>
        path.Split('/', '\\')[0] is "Guns" or "Places" ? PlacesAndGuns : Characters;

    public Vector3 ConvertPoint(Vector3 point) => point * signs;

    public Quaternion ConvertRotation(Quaternion rotation) =>
        new(-signs.X * rotation.X, -signs.Y * rotation.Y, -signs.Z * rotation.Z, rotation.W);

    public Matrix4x4 ConvertTransform(Matrix4x4 transform) => mirror * transform * mirror;
}
