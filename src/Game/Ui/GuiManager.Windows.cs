using Morvane.Engine;

namespace QProject;

/// <summary>The map's full windows: one that opens covers the one before, and gives it back when it closes.</summary>
public sealed partial class GuiManager
{
    [Runtime] public SceneObject? curDialogShow;

    /// <summary>Each window with the one it covers.</summary>
    readonly Dictionary<SceneObject, SceneObject> history = [];

    /// <summary>The map shows again after its windows have closed.</summary>
    public event Action? MapUncovered;

    public void ShowShow(SceneObject goShow)
    {
        if (curDialogShow == goShow)
            return;
        Trace.Event("window", $"show={goShow.Name}");
        SoundManager.instance.PlayAudio2D(EffectID.Slide);
        // One that lies further down comes up from there.
        history.Remove(goShow, out var below);
        PassOn(goShow, below);
        goShow.SetActiveWithChildren(true);
        if (curDialogShow is { } covered && covered != null)
        {
            history[goShow] = covered;
            covered.SetActive(false);
        }
        curDialogShow = goShow;
    }

    public void HideHide(SceneObject goHide)
    {
        bool isLeavingMap = Game.curSceneID != SceneID.Map;
        history.Remove(goHide, out var below);
        if (curDialogShow != goHide)
        {
            PassOn(goHide, below);
        }
        else if (!isLeavingMap && below != null)
        {
            below.SetActive(true);
            curDialogShow = below;
            CatchUp();
        }
        else
        {
            curDialogShow = null;
        }
        goHide.SetActiveWithChildren(false);
        // On the way into a battle nothing comes back: the map would stand in the fight.
        if (history.Count > 0 || curDialogShow != null || isLeavingMap)
            return;
        mapGO.OrNull()?.SetActive(true);
        MapUncovered?.Invoke();
    }

    /// <summary>Something was done above the uppermost window.</summary>
    public void CatchUp() => curDialogShow.OrNull()?.GetComponent<ICatchesUp>()?.CatchUp();

    /// <summary>A window closed while another one covers it: that one then gives back what lay below.</summary>
    void PassOn(SceneObject closed, SceneObject? below)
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

    /// <summary>A battle has begun. What came back when the window that led there closed must not stay over it.</summary>
    void ForgetWindows()
    {
        if (Game.curSceneID == SceneID.Map)
            return;
        curDialogShow.OrNull()?.SetActiveWithChildren(false);
        history.Clear();
        curDialogShow = null;
    }
}
