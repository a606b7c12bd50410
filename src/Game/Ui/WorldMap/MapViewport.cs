using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// The visible part of the map. The position of this object is the centre of the screen. The view never leaves the map,
/// continues to glide after a flick, and can be zoomed.
/// </summary>
public sealed class MapViewport : Component
{
    /// <summary>Size of the map in units. Everything beyond it is dark.</summary>
    public const float MapWidth = 1320, MapHeight = 852;

    /// <summary>
    /// Height in units of the northern strip where the town fades into the dark, below the top lines of the menu.
    /// </summary>
    const float FadeHeight = 40;

    /// <summary>Exponential decay rate of the gliding speed, per second.</summary>
    const float DecayRate = 4;

    /// <summary>Speed in units per second below which it stops.</summary>
    const float MinSpeed = 12;

    /// <summary>The camera for the map's widgets. It draws nothing itself.</summary>
    public Camera sourceCamera;

    /// <summary>Units of the screen that the menu covers at its left, lower, right and upper edge.</summary>
    public Vector4 Menu;

    /// <summary>Width and height of the area in the upper right corner that is covered by temporary offers and events.</summary>
    public Vector2 Corner;

    /// <summary>Speed after a flick, in units of the screen per second.</summary>
    Vector2 speed;

    /// <summary>Distance that the map was dragged since the last frame.</summary>
    Vector2 dragged;
    bool isPressed;

    /// <summary>The animation of <see cref="GlideFrom"/>.</summary>
    Tween? glide;

    /// <summary>
    /// Height of the visible part of the map, in screen heights: 1 shows it unit by unit, a higher value shows more.
    /// </summary>
    [Runtime]
    public float fullSize
    {
        get => sourceCamera.Size;
        set
        {
            sourceCamera.Size = value;
            ClampToMap();
        }
    }

    /// <summary>Centres the view on a world position, as far as the edges of the map allow.</summary>
    public void CenterOn(Vector3 position)
    {
        Stop();
        Transform.Position = position;
        ClampToMap();
    }

    /// <summary>Eases from the previous position to the current one.</summary>
    public void GlideFrom(Vector3 start)
    {
        const float Seconds = 0.8f;
        Stop();
        var target = Transform.Position;
        Transform.Position = start;
        glide = Tween.Value(0, 1, Seconds, fraction => Transform.Position = Vector3.Lerp(start, target, fraction))
            .With(Ease.CubicInOut).IgnoreTimeScale().EndWith(this);
    }

    void Stop()
    {
        speed = dragged = Vector2.Zero;
        glide?.Kill();
    }

    /// <summary>
    /// Moves the view by the minimum distance at which a world position is visible, with space for its tag beside it.
    /// </summary>
    public void Reveal(Vector3 position)
    {
        const float Margin = 24;
        var half = UiRoot.Size / 2 * fullSize;
        // Width of the strip along each edge in which the position would not be visible.
        var margins = Menu * fullSize + new Vector4(Margin);
        var offset = (position - Transform.Position) / UiRoot.MetresPerUnit;
        // At the right, the offers in the upper corner cover more than the menu does.
        if (offset.X > half.X - Corner.X * fullSize)
            margins.W += (Corner.Y - Menu.W) * fullSize;
        var visible = new Vector3(
            Math.Clamp(offset.X, margins.X - half.X, half.X - margins.Z),
            Math.Clamp(offset.Y, margins.Y - half.Y, half.Y - margins.W),
            offset.Z);
        Transform.Position += (offset - visible) * UiRoot.MetresPerUnit;
        ClampToMap();
    }

    /// <summary>Called when the map is pressed or released.</summary>
    public void SetPressed(bool isDown)
    {
        isPressed = isDown;
        if (isDown)
            Stop();
    }

    /// <summary>Moves the map with the pointer, by a distance in units of the screen.</summary>
    public void Drag(Vector2 delta)
    {
        Move(-delta);
        dragged -= delta;
    }

    protected override void OnAnimation()
    {
        float decay = MathF.Exp(-DecayRate * Clock.RealDelta);
        if (isPressed)
        {
            // Averaged, because mice do not report movement in every frame. If the pointer stops
            // before the release, the map does not glide.
            speed = Vector2.Lerp(dragged / Math.Max(0.001f, Clock.RealDelta), speed, decay * decay * decay);
            dragged = Vector2.Zero;
            return;
        }
        if (speed == Vector2.Zero)
            return;
        Move(speed * (1 - decay) / DecayRate);
        speed *= decay;
        if (speed.Length() < MinSpeed)
            speed = Vector2.Zero;
    }

    void Move(Vector2 units)
    {
        Transform.Position += new Vector3(units * UiRoot.MetresPerUnit * fullSize, 0);
        ClampToMap();
    }

    /// <summary>Keeps the view on the map. At the bottom the menu covers what lies beyond it.</summary>
    void ClampToMap()
    {
        var half = UiRoot.Size / 2 * fullSize;
        var position = Transform.Position / UiRoot.MetresPerUnit;
        position.X = ClampOrCenter(position.X, half.X - MapWidth / 2, MapWidth / 2 - half.X);
        position.Y = ClampOrCenter(position.Y, half.Y - MapHeight / 2 - Menu.Y * fullSize, MapHeight / 2 - half.Y + FadeHeight);
        Transform.Position = position * UiRoot.MetresPerUnit;
    }

    static float ClampOrCenter(float value, float low, float high) => low < high ? Math.Clamp(value, low, high) : (low + high) / 2;
}
