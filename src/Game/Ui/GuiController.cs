using Morvane.Engine;

namespace QProject;

/// <summary>
/// Controls a screen for <see cref="GuiManager"/>. It creates the widgets from a template when the screen is first shown,
/// and can destroy them when the scene changes.
/// </summary>
public abstract class GuiController : Component
{
    public string PrefabPath = "Prefab/UI/";
    public string PrefabName = "";

    /// <summary>
    /// When the widgets are destroyed: when the map starts to load, when it has loaded, or at every scene change.
    /// </summary>
    public bool autoDeactiveOnLoadMap = true, autoDeactiveOnLoadMapEnd, autoDestroyOnLoad;

    [Runtime] public SceneObject? guiObject;

    List<BackHWMine> closeButtons = [];

    /// <summary>Creates the widgets when the screen is first shown.</summary>
    public virtual SceneObject? Init()
    {
        guiObject ??= Resources.Template(PrefabPath + PrefabName)?.Create(Screens._UIcamera);
        closeButtons = guiObject?.GetComponentsInChildren<BackHWMine>(true) ?? [];
        if (autoDeactiveOnLoadMap || autoDestroyOnLoad)
            LoadingManager.instance.LoadingSceneStart += LoadingSceneStart;
        if (autoDeactiveOnLoadMapEnd)
            LoadingManager.instance.LoadingSceneEnd += LoadingSceneEnd;
        return guiObject;
    }

    /// <summary>A hidden screen is still active, but Escape must only reach visible ones.</summary>
    internal void SetBackKeysEnabled(bool isVisible)
    {
        foreach (var button in closeButtons)
            if (button != null)
                button.Enabled = isVisible;
    }

    /// <summary>Loads the template in advance, so that the first show is faster.</summary>
    public void Preload() => Resources.Template(PrefabPath + PrefabName);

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
