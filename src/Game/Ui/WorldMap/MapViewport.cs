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
    const float Dusk = 40;

    /// <summary>Exponential decay rate of the gliding speed, per second.</summary>
    const float Friction = 4;
    /// <summary>Speed in units per second below which it stops.</summary>
    const float Slowest = 12;

    /// <summary>The camera for the map's widgets. It draws nothing itself.</summary>
    public Camera sourceCamera;

    /// <summary>Units of the screen that the menu covers at its left, lower, right and upper edge.</summary>
    public Vector4 Menu;

    /// <summary>Width and height of the area in the upper right corner that is covered by temporary offers and events.</summary>
    public Vector2 Corner;

    Vector2 speed, dragged;
    bool isHeld;
    Tween? way;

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
            StayOnMap();
        }
    }

    /// <summary>Centres the view on a world position, as far as the edges of the map allow.</summary>
    public void Centre(Vector3 place)
    {
        Stop();
        Transform.Position = place;
        StayOnMap();
    }

    /// <summary>Eases from the previous position to the current one.</summary>
    public void GlideFrom(Vector3 before)
    {
        const float Seconds = 0.8f;
        Stop();
        var goal = Transform.Position;
        Transform.Position = before;
        way = Tween.Value(0, 1, Seconds, fraction => Transform.Position = Vector3.Lerp(before, goal, fraction))
            .With(Ease.CubicInOut).IgnoreTimeScale().EndWith(this);
    }

    void Stop()
    {
        speed = dragged = Vector2.Zero;
        way?.Kill();
    }

    /// <summary>
    /// Moves the view by the minimum distance at which a world position is visible, with space for its tag beside it.
    /// </summary>
    public void Reveal(Vector3 place)
    {
        const float Margin = 24;
        var half = UiRoot.Size / 2 * fullSize;
        // Units at the edges in which the position would not be visible.
        var frame = Menu * fullSize + new Vector4(Margin);
        var off = (place - Transform.Position) / UiRoot.Scale;
        if (off.X > half.X - Corner.X * fullSize)
            frame.W += (Corner.Y - Menu.W) * fullSize;
        var seen = new Vector3(Math.Clamp(off.X, frame.X - half.X, half.X - frame.Z), Math.Clamp(off.Y, frame.Y - half.Y, half.Y - frame.W), off.Z);
        Transform.Position += (off - seen) * UiRoot.Scale;
        StayOnMap();
    }

    /// <summary>Called when the map is pressed or released.</summary>
    public void Hold(bool on)
    {
        isHeld = on;
        if (on)
            Stop();
    }

    /// <summary>Moves the map with the pointer, by a distance in units of the screen.</summary>
    public void Drag(Vector2 by)
    {
        Move(-by);
        dragged -= by;
    }

    protected override void OnAnimation()
    {
        float left = MathF.Exp(-Friction * Clock.RealDelta);
        if (isHeld)
        {
            // Averaged, because mice do not report movement in every frame. If the pointer stops
            // before the release, the map does not glide.
            speed = Vector2.Lerp(dragged / Math.Max(0.001f, Clock.RealDelta), speed, left * left * left);
            dragged = Vector2.Zero;
            return;
        }
        if (speed == Vector2.Zero)
            return;
        Move(speed * (1 - left) / Friction);
        speed *= left;
        if (speed.Length() < Slowest)
            speed = Vector2.Zero;
    }

    void Move(Vector2 units)
    {
        Transform.Position += new Vector3(units * UiRoot.Scale * fullSize, 0);
        StayOnMap();
    }

    /// <summary>Keeps the view on the map. At the bottom the menu covers what lies beyond it.</summary>
    void StayOnMap()
    {
        var half = UiRoot.Size / 2 * fullSize;
        var place = Transform.Position / UiRoot.Scale;
        place.X = ClampOrCentre(place.X, half.X - MapWidth / 2, MapWidth / 2 - half.X);
        place.Y = ClampOrCentre(place.Y, half.Y - MapHeight / 2 - Menu.Y * fullSize, MapHeight / 2 - half.Y + Dusk);
        Transform.Position = place * UiRoot.Scale;
    }

    static float ClampOrCentre(float value, float low, float high) => low < high ? Math.Clamp(value, low, high) : (low + high) / 2;
}
