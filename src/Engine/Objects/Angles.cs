using System.Numerics;

namespace Morvane.Engine;

/// <summary>Conversions and helpers for rotations. Euler angles are in degrees, applied about z, then x, then y.</summary>
public static class Angles
{
    public const float ToRadians = MathF.PI / 180;
    public const float ToDegrees = 180 / MathF.PI;

    /// <summary>Returns the rotation for three angles in degrees.</summary>
    public static Quaternion ToRotation(Vector3 euler) =>
        Quaternion.CreateFromYawPitchRoll(euler.Y * ToRadians, euler.X * ToRadians, euler.Z * ToRadians);

    /// <summary>Returns each angle in the range from 0 up to 360.</summary>
    public static Vector3 ToEuler(Quaternion q)
    {
        float sinPitch = 2 * (q.W * q.X - q.Y * q.Z);
        float pitch, yaw, roll;
        if (MathF.Abs(sinPitch) > 0.99999f)
        {
            // Gimbal lock: looking straight up or down, yaw and roll are the same rotation. All of it goes to yaw.
            pitch = MathF.CopySign(MathF.PI / 2, sinPitch);
            yaw = 2 * MathF.Atan2(q.Y, q.W);
            roll = 0;
        }
        else
        {
            pitch = MathF.Asin(sinPitch);
            yaw = MathF.Atan2(2 * (q.X * q.Z + q.W * q.Y), 1 - 2 * (q.X * q.X + q.Y * q.Y));
            roll = MathF.Atan2(2 * (q.X * q.Y + q.W * q.Z), 1 - 2 * (q.X * q.X + q.Z * q.Z));
        }
        return new Vector3(Wrap(pitch * ToDegrees), Wrap(yaw * ToDegrees), Wrap(roll * ToDegrees));
    }

    /// <summary>Returns the rotation that looks in a direction, with its up vector as upright as possible.</summary>
    public static Quaternion LookRotation(Vector3 forward) => LookRotation(forward, Vector3.UnitY);

    public static Quaternion LookRotation(Vector3 forward, Vector3 up)
    {
        if (forward.LengthSquared() < 1e-12f)
            return Quaternion.Identity;
        var z = Vector3.Normalize(forward);
        var x = Vector3.Cross(up, z);
        if (x.LengthSquared() < 1e-10f)
            x = Vector3.Cross(MathF.Abs(z.Z) < 0.9f ? Vector3.UnitZ : Vector3.UnitX, z);
        x = Vector3.Normalize(x);
        var y = Vector3.Cross(z, x);
        return Quaternion.CreateFromRotationMatrix(new Matrix4x4(
            x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1));
    }

    /// <summary>Wraps an angle into the range from 0 up to 360.</summary>
    public static float Wrap(float degrees)
    {
        degrees %= 360;
        if (degrees < 0)
            degrees += 360;
        return degrees >= 360 ? 0 : degrees;
    }

    /// <summary>Returns the shortest rotation from one angle to another: -180 to 180 degrees.</summary>
    public static float Difference(float from, float to)
    {
        float difference = Wrap(to - from);
        return difference > 180 ? difference - 360 : difference;
    }

    /// <summary>Degrees between two directions.</summary>
    public static float Between(Vector3 a, Vector3 b)
    {
        float length = MathF.Sqrt(a.LengthSquared() * b.LengthSquared());
        return length < 1e-15f ? 0 : MathF.Acos(Math.Clamp(Vector3.Dot(a, b) / length, -1, 1)) * ToDegrees;
    }
}
