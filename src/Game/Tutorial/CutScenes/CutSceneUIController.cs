using Morvane.Engine;

namespace QProject;

/// <summary>The layer over the opening scene, as the registry of screens knows it. Every battle gets a new one.</summary>
public sealed class CutSceneUIController : GuiController
{
    [Runtime] public CutSceneUIEvent? cutsceneUIEvent;

    public override SceneObject? Init()
    {
        var made = base.Init();
        cutsceneUIEvent = made?.GetComponent<CutSceneUIEvent>();
        return made;
    }
}
