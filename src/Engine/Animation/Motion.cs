using System.Numerics;

namespace Morvane.Engine;

public enum MotionKind { Position, Rotation, Scale, Alpha }

/// <summary>Animates one property of one object. The movement eases in and out at each key.</summary>
[PartOfComponent]
public sealed class Motion
{
    /// <summary>The object to animate; if null, the animator's own.</summary>
    public Transform? Of;

    public MotionKind Kind;

    /// <summary>Time in seconds, then x, y and z: local position, Euler angles or scale. For alpha only x is used.</summary>
    public Vector4[] Keys = [];

    internal float Seconds => Keys is [.., var last] ? last.X : 0;

    internal Vector3 Value
    {
        get => Kind switch
        {
            MotionKind.Position => Of!.LocalPosition,
            MotionKind.Rotation => Of!.LocalEulerAngles,
            MotionKind.Scale => Of!.LocalScale,
            _ => new Vector3(Of!.GetComponent<Widget>()?.Alpha ?? 1),
        };
        set
        {
            if (Of.OrNull() is not { } target)
                return;
            switch (Kind)
            {
                case MotionKind.Position: target.LocalPosition = value; break;
                case MotionKind.Rotation: target.LocalEulerAngles = value; break;
                case MotionKind.Scale: target.LocalScale = value; break;
                case MotionKind.Alpha when target.GetComponent<Widget>() is { } widget: widget.Alpha = value.X; break;
            }
        }
    }

    internal void Apply(float time)
    {
        if (Keys.Length == 0)
            return;
        int next = 0;
        while (next < Keys.Length && Keys[next].X <= time)
            next++;
        var (before, after) = (Keys[Math.Max(0, next - 1)], Keys[Math.Min(next, Keys.Length - 1)]);
        float length = after.X - before.X, fraction = length > 0 ? (time - before.X) / length : 0;
        var key = Vector4.Lerp(before, after, Easing.SmoothStep(fraction));
        Value = new Vector3(key.Y, key.Z, key.W);
    }
}
