using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Sparks fly off the side on which a shot lands.</summary>
public sealed partial class ControlDynamicObject
{
    /// <summary>Places count as the same to a thousandth.</summary>
    const int k = 1000;

    /// <summary>The turn of an effect that looks along its z, on the face of a box of this size that holds the point.</summary>
    public static Quaternion DirectionEff(Vector3 myPos, Vector3 size = default, string dirEff = "z")
    {
        string face = IsAt(myPos.Z, -size.Z / 2) ? "-z" : IsAt(myPos.Z, size.Z / 2) ? "z"
            : IsAt(myPos.Y, -size.Y / 2) ? "-y" : IsAt(myPos.Y, size.Y / 2) ? "y"
            : IsAt(myPos.X, -size.X / 2) ? "-x" : IsAt(myPos.X, size.X / 2) ? "x" : "";
        GetTran(out int x, out int y, out int z, dirEff, face);
        return Angles.ToRotation(new Vector3(x, y, z));
    }

    static bool IsAt(float place, float face) => (int)(k * (place - face)) == 0;

    /// <summary>Degrees that take one axis to another.</summary>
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
