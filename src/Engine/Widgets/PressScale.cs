using System.Numerics;

namespace Morvane.Engine;

/// <summary>Scales an object while the pointer hovers over it or presses it.</summary>
public sealed class PressScale : Component
{
    Vector3 from;
    Vector3? to;
    float passed = 1;
    bool isHovered;

    /// <summary>The object to scale; by default this one.</summary>
    public Transform? Target;

    /// <summary>Local scales.</summary>
    public Vector3 Normal = Vector3.One, Hover = Vector3.One, Pressed = new(0.96f, 0.96f, 1);

    /// <summary>Seconds per transition.</summary>
    public float Duration = 0.08f;

    Transform Changed => Target.OrNull() ?? Transform;

    protected internal override void OnFrame()
    {
        if (passed >= 1)
            return;
        passed = Math.Min(1, passed + Clock.RealDelta / Math.Max(0.001f, Duration));
        Changed.LocalScale = Vector3.Lerp(from, to!.Value, Curves.At(Ease.QuadOut, passed));
    }

    protected internal override void OnDisabled()
    {
        if (to != null)
            Changed.LocalScale = Normal;
        (passed, to, isHovered) = (1, null, false);
    }

    [Message]
    void OnHover(bool on) => Go((isHovered = on) ? Hover : Normal);

    [Message]
    void OnPress(bool on) => Go(on ? Pressed : isHovered ? Hover : Normal);

    void Go(Vector3 scale)
    {
        if (IsActive)
            (from, to, passed) = (Changed.LocalScale, scale, 0);
    }
}
