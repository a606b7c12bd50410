using System.Numerics;
using Morvane.Engine;

namespace QProject;

// Rotates effects to a side of an object.
public sealed partial class ControlDynamicObject
{
    /// <summary>Positions are compared with a precision of 1/1000.</summary>
    const int k = 1000;

    /// <summary>
    /// Returns the rotation of an effect on the face of a box that contains the position.
    /// Unrotated, the effect points along its z axis.
    /// </summary>
    /// <param name="size">
    /// Size of the box. The sparks on tanks are created without one, so they are only rotated if a coordinate of the hit is
    /// almost 0.
    /// </param>
    public static Quaternion DirectionEff(Vector3 myPos, Vector3 size = default, string dirEff = "z")
    {
        string face = IsAt(myPos.Z, -size.Z / 2) ? "-z" : IsAt(myPos.Z, size.Z / 2) ? "z"
            : IsAt(myPos.Y, -size.Y / 2) ? "-y" : IsAt(myPos.Y, size.Y / 2) ? "y"
            : IsAt(myPos.X, -size.X / 2) ? "-x" : IsAt(myPos.X, size.X / 2) ? "x" : "";
        GetTran(out int x, out int y, out int z, dirEff, face);
        return Angles.ToRotation(new Vector3(x, y, z));
    }

    static bool IsAt(float coordinate, float face) => (int)(k * (coordinate - face)) == 0;

    /// <summary>
    /// Returns the Euler angles in degrees that turn one axis to another. They are 0 if the axes are opposite.
    /// </summary>
    public static void GetTran(out int x, out int y, out int z, string dirFrom, string dirTo)
    {
        (x, y, z) = (0, 0, 0);
        if (dirTo == "" || dirFrom.Contains(dirTo) || dirTo.Contains(dirFrom))
            return;
        string axes = dirFrom + dirTo;
        int back = axes.Contains('-') ? 180 : 0;
        x = axes.Contains('x') ? 0 : -90 - back;
        y = axes.Contains('y') ? 0 : 90 + back;
        z = axes.Contains('z') ? 0 : 90 + back;
    }
}
