using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// Animates an object each time it is enabled: panels rise and fade in, tags that hang on a thread drop and swing around
/// their eyelet. The object can be touched from the start.
/// </summary>
public sealed class Appear : Component
{
    const float RiseSeconds = 0.18f, Rise = 16;
    const float SwingSeconds = 0.42f, Drop = 40, Swing = 4;
    const float Turn = 0.04f;
    const int MaxTurns = 8;

    /// <summary>The final position, and the one that was last set on the way there.</summary>
    Vector3 rest, shown;

    float passed;
    bool isMoving;

    /// <summary>Seconds before the animation starts.</summary>
    public float Delay;

    /// <summary>Whether siblings appear one after the other.</summary>
    public bool InTurn;

    float Wait => Delay + (InTurn ? Math.Min(Transform.SiblingIndex, MaxTurns) * Turn : 0);

    protected internal override void OnEnabled()
    {
        Settle();
        (isMoving, passed) = (true, 0);
    }

    protected internal override void OnDisabled() => Settle();

    /// <summary>Jumps to the final position.</summary>
    void Settle()
    {
        if (isMoving && passed > 0)
            Show(1);
        isMoving = false;
    }

    protected internal override void OnAnimation()
    {
        if (!isMoving)
            return;
        // The final position is known only now, after everything was laid out, and may still change.
        var place = Transform.LocalPosition;
        if (passed == 0)
            rest = place;
        else
            rest = place with { X = place.X == shown.X ? rest.X : place.X, Y = place.Y == shown.Y ? rest.Y : place.Y };
        passed += Math.Min(Clock.RealDelta, 0.05f);
        float fraction = Math.Clamp((passed - Wait) / (IsHanging ? SwingSeconds : RiseSeconds), 0, 1);
        Show(fraction);
        isMoving = fraction < 1;
    }

    bool IsHanging => GetComponent<Tag>() is { } tag && tag.Thread != Vector2.Zero;

    void Show(float fraction)
    {
        float left = 1 - Curves.At(Ease.CubicOut, fraction);
        SceneObject.GetOrAddComponent<Widget>().Alpha = Math.Min(1, (1 - left) * (IsHanging ? 3 : 1));
        if (!IsHanging)
        {
            Transform.LocalPosition = shown = rest with { Y = rest.Y - Rise * left };
            return;
        }
        float angle = Swing * MathF.Pow(1 - fraction, 1.3f) * MathF.Cos(fraction * MathF.Tau * 0.9f);
        var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, angle * Angles.ToRadians);
        var hole = new Vector3(GetComponent<Tag>()!.Hole, 0);
        Transform.LocalRotation = turn;
        Transform.LocalPosition = shown = rest + hole - Vector3.Transform(hole, turn) + new Vector3(0, Drop * left, 0);
    }
}
