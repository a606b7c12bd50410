using Morvane.Engine;

namespace QProject;

/// <summary>
/// A screen as the registry knows it: it builds its widgets from a template when it is first shown, and drops them when a
/// scene change asks for that.
/// </summary>
public abstract class GuiController : Component
{
    public string PrefabPath = "Prefab/UI/";
    public string PrefabName = "";

    /// <summary>Its widgets go when the way to the map begins, when it ends, or at any change of scene.</summary>
    public bool autoDeactiveOnLoadMap = true, autoDeactiveOnLoadMapEnd, autoDestroyOnLoad;

    [Runtime] public SceneObject? guiObject;

    List<BackHWMine> waysOut = [];

    /// <summary>Makes the widgets on the screen's first show.</summary>
    public virtual SceneObject? Init()
    {
        guiObject ??= Resources.Template(PrefabPath + PrefabName)?.Create(Screens._UIcamera);
        waysOut = guiObject?.GetComponentsInChildren<BackHWMine>(true) ?? [];
        if (autoDeactiveOnLoadMap || autoDestroyOnLoad)
            LoadingManager.instance.LoadingSceneStart += LoadingSceneStart;
        if (autoDeactiveOnLoadMapEnd)
            LoadingManager.instance.LoadingSceneEnd += LoadingSceneEnd;
        return guiObject;
    }

    /// <summary>A hidden screen is still there, but Escape belongs to what can be seen.</summary>
    internal void LetOut(bool isVisible)
    {
        foreach (var way in waysOut)
            if (way != null)
                way.Enabled = isVisible;
    }

    /// <summary>Reads its template now: its first show need not wait for that.</summary>
    public void ReadAhead() => Resources.Template(PrefabPath + PrefabName);

    public virtual void Show(params object[] args) { }

    public virtual void Hide(params object[] args) { }

    public virtual void Reset(params object[] args) { }

    void LoadingSceneStart()
    {
        if (autoDestroyOnLoad || (autoDeactiveOnLoadMap && Game.curSceneID == SceneID.Map))
            DestroyThisUI();
    }

    void LoadingSceneEnd()
    {
        if (autoDeactiveOnLoadMapEnd && Game.curSceneID == SceneID.Map)
            DestroyThisUI();
    }

    public void DestroyThisUI()
    {
        Hide();
        Screens.RemoveGuiObject(this);
        guiObject.OrNull()?.DestroyNow();
        guiObject = null;
        LoadingManager.instance.LoadingSceneStart -= LoadingSceneStart;
        LoadingManager.instance.LoadingSceneEnd -= LoadingSceneEnd;
    }
}
