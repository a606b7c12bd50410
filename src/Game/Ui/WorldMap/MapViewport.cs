using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// The part of the map that shows: this object's place is the middle of the screen. It never leaves the map, glides on after a
/// flick, and shows more or less of it.
/// </summary>
public sealed class MapViewport : Component
{
    /// <summary>Units of the map that may fill the screen; beyond them night falls.</summary>
    public const float MapWidth = 1320, MapHeight = 852;

    /// <summary>Units in the north in which the town fades into the night: the menu's upper lines stand there.</summary>
    const float Dusk = 40;

    /// <summary>Share of the speed that is left after a second of gliding, as a power of e.</summary>
    const float Friction = 4;
    /// <summary>Units a second under which it stands still.</summary>
    const float Slowest = 12;

    /// <summary>What the map's widgets are looked at with. It draws nothing itself.</summary>
    public Camera sourceCamera;

    /// <summary>Units of the screen that the menu covers at its left, lower, right and upper edge.</summary>
    public Vector4 Menu;

    /// <summary>Width and height of what it covers in its upper right corner: what runs only for a while.</summary>
    public Vector2 Corner;

    Vector2 speed, dragged;
    bool isHeld;
    Tween? way;

    /// <summary>Heights of the screen that show of the map: 1 shows it unit by unit, more shows more of it.</summary>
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

    /// <summary>Shows this place of the world in the middle, as far as the map fills the screen.</summary>
    public void Centre(Vector3 place)
    {
        Stop();
        Transform.Position = place;
        StayOnMap();
    }

    /// <summary>Goes at leisure to where it is now, from where it was.</summary>
    public void GlideFrom(Vector3 before)
    {
        const float Seconds = 0.8f;
        Stop();
        var goal = Transform.Position;
        Transform.Position = before;
        way = Tween.Value(0, 1, Seconds, share => Transform.Position = Vector3.Lerp(before, goal, share))
            .With(Ease.CubicInOut).IgnoreTimeScale().EndWith(this);
    }

    void Stop()
    {
        speed = dragged = Vector2.Zero;
        way?.Kill();
    }

    /// <summary>Moves no farther than it must to show this place of the world. Its tag finds room beside it.</summary>
    public void Reveal(Vector3 place)
    {
        const float Margin = 24;
        var half = UiRoot.Size / 2 * fullSize;
        // In these units at the edges a place would not be seen.
        var frame = Menu * fullSize + new Vector4(Margin);
        var off = (place - Transform.Position) / UiRoot.Scale;
        if (off.X > half.X - Corner.X * fullSize)
            frame.W += (Corner.Y - Menu.W) * fullSize;
        var seen = new Vector3(Math.Clamp(off.X, frame.X - half.X, half.X - frame.Z), Math.Clamp(off.Y, frame.Y - half.Y, half.Y - frame.W), off.Z);
        Transform.Position += (off - seen) * UiRoot.Scale;
        StayOnMap();
    }

    /// <summary>A finger lies on the map, or was lifted.</summary>
    public void Hold(bool on)
    {
        isHeld = on;
        if (on)
            Stop();
    }

    /// <summary>The map follows the finger by so many units of the screen.</summary>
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
            // Who holds still before letting go does not flick. Mice do not tell of their way in every frame.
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

    /// <summary>Below, the menu covers what lies beyond the map.</summary>
    void StayOnMap()
    {
        var half = UiRoot.Size / 2 * fullSize;
        var place = Transform.Position / UiRoot.Scale;
        place.X = Within(place.X, half.X - MapWidth / 2, MapWidth / 2 - half.X);
        place.Y = Within(place.Y, half.Y - MapHeight / 2 - Menu.Y * fullSize, MapHeight / 2 - half.Y + Dusk);
        Transform.Position = place * UiRoot.Scale;
    }

    static float Within(float value, float low, float high) => low < high ? Math.Clamp(value, low, high) : (low + high) / 2;
}
