namespace QProject;

/// <summary>The layer over the cut scene, as the registry of screens knows it. Every battle gets a new one.</summary>
public sealed class CutSceneUIController : GuiController<CutSceneUIEvent>
{
    public CutSceneUIEvent? cutsceneUIEvent => Screen;
}
