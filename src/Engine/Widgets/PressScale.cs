using System.Numerics;

namespace Morvane.Engine;

/// <summary>Changes an object's size while the pointer is on it or holds it.</summary>
public sealed class PressScale : Component
{
    Vector3 from;
    Vector3? to;
    float passed = 1;
    bool isHovered;

    /// <summary>What changes its size; the own object unless set.</summary>
    public Transform? Target;

    /// <summary>Local scales.</summary>
    public Vector3 Normal = Vector3.One, Hover = Vector3.One, Pressed = new(0.96f, 0.96f, 1);

    /// <summary>Seconds of a change.</summary>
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
