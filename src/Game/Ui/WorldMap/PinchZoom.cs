using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// The wheel shows more or less of the map, around the pointer. It can go a little beyond the range in which the map rests, and
/// springs back.
/// </summary>
public sealed class PinchZoom : Component
{
    const float minZoom = 0.8f, minSuperZoom = 0.76f;
    /// <summary>Share by which a notch of the wheel changes what shows.</summary>
    const float Notch = 0.1f;
    const float SpringSeconds = 0.25f;

    Tween? spring;
    Vector2 screen;

    float zoomFactor;

    /// <summary>Share of the widest view in which the map comes to rest.</summary>
    const float Resting = 0.9f;

    /// <summary>The whole map fills the screen. Beside it there is night where a very wide one would show but a strip of it.</summary>
    static float maxSuperZoom =>
        Math.Max(Math.Min(MapViewport.MapWidth / UiRoot.Size.X, MapViewport.MapHeight / UiRoot.Height), minZoom / Resting);

    static float maxZoom => maxSuperZoom * Resting;

    protected override void OnFrame()
    {
        if (screen != UiRoot.Size)
        {
            screen = UiRoot.Size;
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
