using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Zooms the map with the mouse wheel, around the centre of the screen. The zoom can go slightly
/// beyond its limits, and then springs back. All zoom values are the visible height of the map in screen heights, so a
/// larger value shows more of the map.
/// </summary>
public sealed class PinchZoom : Component
{
    /// <summary>The closest view in normal windows. The widest view at rest is never closer than this.</summary>
    const float MinVisibleHeight = 0.8f;

    /// <summary>The widest view at rest, as a fraction of the widest possible one.</summary>
    const float RestingFraction = 0.9f;

    /// <summary>The closest view in wide windows, as a fraction of the widest view at rest. Without it, they could not zoom.</summary>
    const float ClosestInWideWindows = 0.72f;

    /// <summary>The closest possible view, as a fraction of the closest view at rest.</summary>
    const float SpringFraction = 0.95f;

    /// <summary>Fraction by which one notch of the wheel changes the view.</summary>
    const float NotchFraction = 0.1f;
    const float SpringSeconds = 0.25f;

    Tween? spring;
    Vector2 screen;

    float zoomFactor;

    /// <summary>
    /// The widest view in which the map still fills the screen. A very wide window would only show a strip,
    /// so it also shows the dark beside the map.
    /// </summary>
    static float maxSuperZoom =>
        Math.Max(Math.Min(MapViewport.MapWidth / UiRoot.Size.X, MapViewport.MapHeight / UiRoot.Height), MinVisibleHeight / RestingFraction);

    static float maxZoom => maxSuperZoom * RestingFraction;

    static float minZoom => Math.Min(MinVisibleHeight, maxZoom * ClosestInWideWindows);

    static float minSuperZoom => minZoom * SpringFraction;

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
        float newZoom = zoomFactor * MathF.Pow(1 - NotchFraction, notches);
        if (newZoom <= minSuperZoom || newZoom >= maxSuperZoom)
            return;
        spring?.Kill();
        Show(newZoom);
    }

    /// <summary>Zooms out and moves to the missions, because the tutorial has moved the map to what it explained.</summary>
    public void ZoomAfterTutorial()
    {
        spring?.Kill();
        spring = Tween.Value(zoomFactor, maxZoom, SpringSeconds, Show).With(Ease.Linear).IgnoreTimeScale().EndWith(this);
        var map = GetComponent<ControlMap2D>()!;
        var previousPosition = map.viewPortCamera.Transform.Position;
        map.MoveMapToCenterOfMisions();
        map.viewPortCamera.GlideFrom(previousPosition);
    }

    void Show(float zoom)
    {
        zoomFactor = zoom;
        SceneObject.Send("ZoomMe", zoom);
    }
}
