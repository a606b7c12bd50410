using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// The wheel shows more or less of the map, around the pointer. It can go a little beyond the range in which the map rests, and
/// springs back.
/// </summary>
public sealed class PinchZoom : Component
{
    /// <summary>Heights of the screen that show of the map in the closest view, and in the widest at least.</summary>
    const float Closest = 0.8f;

    /// <summary>Shares of the widest view: where it rests, and from there the closest one in wide windows, which would else have none.</summary>
    const float Resting = 0.9f, Closer = 0.72f;

    /// <summary>Share of the closest view to which it gives before it springs back.</summary>
    const float Giving = 0.95f;

    /// <summary>Share by which a notch of the wheel changes what shows.</summary>
    const float Notch = 0.1f;
    const float SpringSeconds = 0.25f;

    Tween? spring;
    Vector2 screen;

    float zoomFactor;

    /// <summary>The whole map fills the screen. Beside it there is night where a very wide one would show but a strip of it.</summary>
    static float maxSuperZoom =>
        Math.Max(Math.Min(MapViewport.MapWidth / UiRoot.Size.X, MapViewport.MapHeight / UiRoot.Height), Closest / Resting);

    static float maxZoom => maxSuperZoom * Resting;

    static float minZoom => Math.Min(Closest, maxZoom * Closer);

    static float minSuperZoom => minZoom * Giving;

    protected override void OnFrame()
    {
        if (screen != UiRoot.Size)
        {
            screen = UiRoot.Size;
            spring?.Kill();
            Show(maxZoom);
            GetComponent<ControlMap2D>()!.MoveMapToCenterOfMisions();
        }
        float resting = Math.Clamp(zoomFactor, minZoom, maxZoom);
        if (resting != zoomFactor && spring is not { IsPlaying: true })
            spring = Tween.Value(zoomFactor, resting, SpringSeconds, Show).With(Ease.Linear).IgnoreTimeScale().EndWith(this);
    }

    [Message]
    void OnScroll(float notches)
    {
        if (QTutorialManager.isTutorialPlay)
            return;
        float wanted = zoomFactor * MathF.Pow(1 - Notch, notches);
        if (wanted <= minSuperZoom || wanted >= maxSuperZoom)
            return;
        spring?.Kill();
        Show(wanted);
    }

    /// <summary>Shows as much of the map as it can, and goes to the missions: until now it stood where something was explained.</summary>
    public void ZoomAfterTutorial()
    {
        spring?.Kill();
        spring = Tween.Value(zoomFactor, maxZoom, SpringSeconds, Show).With(Ease.Linear).IgnoreTimeScale().EndWith(this);
        var map = GetComponent<ControlMap2D>()!;
        var before = map.viewPortCamera.Transform.Position;
        map.MoveMapToCenterOfMisions();
        map.viewPortCamera.GlideFrom(before);
    }

    void Show(float zoom)
    {
        zoomFactor = zoom;
        SceneObject.Send("ZoomMe", zoom);
    }
}
