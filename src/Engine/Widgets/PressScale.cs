using System.Numerics;

namespace Morvane.Engine;

/// <summary>Scales an object while the pointer hovers over it or presses it.</summary>
public sealed class PressScale : Component
{
    Vector3 from;
    Vector3? to;
    float progress = 1;
    bool isHovered;

    /// <summary>The object to scale; by default this one.</summary>
    public Transform? Target;

    /// <summary>Local scales.</summary>
    public Vector3 Normal = Vector3.One, Hover = Vector3.One, Pressed = new(0.96f, 0.96f, 1);

    /// <summary>Seconds per transition.</summary>
    public float Duration = 0.08f;

    Transform ScaledTransform => Target.OrNull() ?? Transform;

    protected internal override void OnFrame()
    {
        if (progress >= 1)
            return;
        progress = Math.Min(1, progress + Clock.RealDelta / Math.Max(0.001f, Duration));
        ScaledTransform.LocalScale = Vector3.Lerp(from, to!.Value, Easing.Evaluate(Ease.QuadOut, progress));
    }

    protected internal override void OnDisabled()
    {
        if (to != null)
            ScaledTransform.LocalScale = Normal;
        (progress, to, isHovered) = (1, null, false);
    }

    [Message]
    void OnHover(bool entered) => StartTransition((isHovered = entered) ? Hover : Normal);

    [Message]
    void OnPress(bool pressed) => StartTransition(pressed ? Pressed : isHovered ? Hover : Normal);

    void StartTransition(Vector3 scale)
    {
        if (IsActive)
            (from, to, progress) = (ScaledTransform.LocalScale, scale, 0);
    }
}
