using System.Numerics;
using Morvane.Engine;
using QProject;

namespace Morvane.Game.Tests;

/// <summary>Simulates mouse clicks as the window reports them, so that widgets above a button block them.</summary>
static class Mouse
{
    static Vector2 GetPixel(Widget widget)
    {
        var position = widget.Transform.ToWorld(new Vector3((new Vector2(0.5f) - widget.Pivot.ToFraction()) * widget.Size, 0));
        return (new Vector2(position.X, position.Y) * 300 + UiRoot.Size / 2) * UiRoot.WindowSize.Y / UiRoot.Height;
    }

    public static void Press(Vector2 pixel)
    {
        Input.ReportPointer(pixel);
        Press(PointerButton.Left);
    }

    public static void Press(PointerButton button)
    {
        Input.ReportButton(button, true);
        Input.ReportButton(button, false);
    }

    public static void Press(Key key)
    {
        Input.ReportKey(key, true);
        Input.ReportKey(key, false);
    }

    /// <summary>Clicks an object. Returns whether the click reached it.</summary>
    public static bool TryPress(SceneObject? target)
    {
        if (target?.GetComponent<Widget>() is not { } widget || PointerEvents.FindAt(GetPixel(widget)) != target)
            return false;
        Press(GetPixel(widget));
        return true;
    }

    /// <summary>
    /// Clicks the brightest button that is not covered, otherwise the close button of the topmost window, otherwise
    /// the centre of the screen.
    /// </summary>
    public static void PressTheNextStep()
    {
        foreach (var button in SceneObject.FindAll<TagButton>())
            if (button.Kind == ButtonKind.Go && button.GetComponent<Button>() is { Enabled: true } && TryPress(button.SceneObject))
                return;
        if (QSystem.instance.gameCurState != GameState.GAME_STATE_MAP || !TryPress(BackHWMine.lastBackActive))
            Press(UiRoot.WindowSize / 2);
    }
}
