using Morvane.Engine;

namespace QProject;

// The map's full-screen windows. A new one hides the current one, which reappears when the new one closes.
public sealed partial class GuiManager
{
    /// <summary>The open window of the map; null if there is none.</summary>
    [Runtime] public SceneObject? curDialogShow;

    /// <summary>Maps each window to the one that it hides.</summary>
    readonly Dictionary<SceneObject, SceneObject> history = [];

    /// <summary>Raised when all windows have closed and the map is visible again.</summary>
    public event Action? MapUncovered;

    /// <summary>Opens a full-screen window of the map, and hides the current one.</summary>
    public void ShowShow(SceneObject window)
    {
        if (curDialogShow == window)
            return;
        Trace.Event("window", $"show={window.Name}");
        SoundManager.instance.PlayAudio2D(EffectID.Slide);
        // A window that was hidden below others moves to the top.
        history.Remove(window, out var below);
        RelinkHistory(window, below);
        window.SetActiveWithChildren(true);
        if (curDialogShow is { } covered && covered != null)
        {
            history[window] = covered;
            covered.SetActive(false);
        }
        curDialogShow = window;
    }

    /// <summary>Closes a full-screen window of the map, and shows the one that it has hidden, or else the map.</summary>
    public void HideHide(SceneObject window)
    {
        bool isLeavingMap = Game.curSceneID != SceneID.Map;
        history.Remove(window, out var below);
        if (curDialogShow != window)
        {
            RelinkHistory(window, below);
        }
        else if (!isLeavingMap && below != null)
        {
            below.SetActive(true);
            curDialogShow = below;
            RefreshContents();
        }
        else
        {
            curDialogShow = null;
        }
        window.SetActiveWithChildren(false);
        // When a battle starts, nothing reappears: the map would be visible in the battle.
        if (history.Count > 0 || curDialogShow != null || isLeavingMap)
            return;
        mapGO.OrNull()?.SetActive(true);
        MapUncovered?.Invoke();
    }

    /// <summary>Called when something has changed in a dialog above the top window.</summary>
    public void RefreshContents() => curDialogShow.OrNull()?.GetComponent<IRefreshable>()?.RefreshContents();

    /// <summary>Called when a hidden window closes. The one above it then leads back to the one below.</summary>
    void RelinkHistory(SceneObject closed, SceneObject? below)
    {
        foreach (var (window, covered) in history)
        {
            if (covered != closed)
                continue;
            if (below is { } next)
                history[window] = next;
            else
                history.Remove(window);
            return;
        }
    }

    /// <summary>
    /// Closes all windows when a battle has loaded: one may have reappeared when the window that led there closed.
    /// </summary>
    void ClearWindowHistory()
    {
        if (Game.curSceneID == SceneID.Map)
            return;
        curDialogShow.OrNull()?.SetActiveWithChildren(false);
        history.Clear();
        curDialogShow = null;
    }
}
