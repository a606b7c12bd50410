using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Zooms the map with the mouse wheel, around the centre of the screen. The zoom can go slightly
/// beyond its limits, and then springs back.
/// </summary>
public sealed class PinchZoom : Component
{
    /// <summary>Visible height of the map in the closest view, and the minimum for the widest one, in screen heights.</summary>
    const float MinVisibleHeight = 0.8f;

    /// <summary>
    /// The widest view at rest, as a fraction of the widest possible one; and the closest view as a fraction of that in wide
    /// windows, which could not zoom otherwise.
    /// </summary>
    const float RestingFraction = 0.9f, ClosestInWideWindows = 0.72f;

    /// <summary>Fraction of the closest view that can be reached before it springs back.</summary>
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
