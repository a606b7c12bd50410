using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Moves the map when this object is dragged.</summary>
public sealed class DragMap : Component
{
    MapViewport? View => GetComponentInParent<ControlMap2D>()?.viewPortCamera;

    static bool IsTutorial => QTutorialManager.isTutorialPlay || QTutorialManager.isActiveTutorial2 || QTutorialManager.isActiveTutorial3;

    [Message] void OnPress(bool isPressed) => View?.SetPressed(isPressed);

    [Message]
    void OnDrag(Vector2 delta)
    {
        if (!IsTutorial && PointerEvents.TryStartDrag())
            View?.Drag(delta);
    }
}
