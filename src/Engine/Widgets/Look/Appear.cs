using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// Animates an object each time it is enabled: panels rise and fade in, tags that hang on a thread drop and swing around
/// their eyelet. The object can be touched from the start.
/// </summary>
public sealed class Appear : Component
{
    const float RiseSeconds = 0.18f, RiseDistance = 16;
    const float SwingSeconds = 0.42f, DropDistance = 40, SwingDegrees = 4;
    const float StaggerSeconds = 0.04f;
    const int MaxStaggered = 8;

    /// <summary>The final position, and the one that was last set on the way there.</summary>
    Vector3 finalPosition, lastPosition;

    float elapsed;
    bool isMoving;

    /// <summary>Seconds before the animation starts.</summary>
    public float Delay;

    /// <summary>Whether siblings appear one after the other.</summary>
    public bool Staggered;

    float TotalDelay => Delay + (Staggered ? Math.Min(Transform.SiblingIndex, MaxStaggered) * StaggerSeconds : 0);

    protected internal override void OnEnabled()
    {
        Finish();
        (isMoving, elapsed) = (true, 0);
    }

    protected internal override void OnDisabled() => Finish();

    /// <summary>Jumps to the final position.</summary>
    void Finish()
    {
        if (isMoving && elapsed > 0)
            ShowProgress(1);
        isMoving = false;
    }

    protected internal override void OnAnimation()
    {
        if (!isMoving)
            return;
        // The final position is known only now, after everything was laid out, and may still change.
        var position = Transform.LocalPosition;
        if (elapsed == 0)
            finalPosition = position;
        else
            finalPosition = position with
            {
                X = position.X == lastPosition.X ? finalPosition.X : position.X,
                Y = position.Y == lastPosition.Y ? finalPosition.Y : position.Y,
            };
        elapsed += Math.Min(Clock.RealDelta, 0.05f);
        float fraction = Math.Clamp((elapsed - TotalDelay) / (IsHanging ? SwingSeconds : RiseSeconds), 0, 1);
        ShowProgress(fraction);
        isMoving = fraction < 1;
    }

    bool IsHanging => GetComponent<Tag>() is { } tag && tag.Thread != Vector2.Zero;

    void ShowProgress(float fraction)
    {
        float remaining = 1 - Easing.Evaluate(Ease.CubicOut, fraction);
        SceneObject.GetOrAddComponent<Widget>().Alpha = Math.Min(1, (1 - remaining) * (IsHanging ? 3 : 1));
        if (!IsHanging)
        {
            Transform.LocalPosition = lastPosition = finalPosition with { Y = finalPosition.Y - RiseDistance * remaining };
            return;
        }
        float angle = SwingDegrees * MathF.Pow(1 - fraction, 1.3f) * MathF.Cos(fraction * MathF.Tau * 0.9f);
        var rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, angle * Angles.ToRadians);
        var eyelet = new Vector3(GetComponent<Tag>()!.EyeletPosition, 0);
        Transform.LocalRotation = rotation;
        Transform.LocalPosition = lastPosition = finalPosition + eyelet - Vector3.Transform(eyelet, rotation) + new Vector3(0, DropDistance * remaining, 0);
    }
}
