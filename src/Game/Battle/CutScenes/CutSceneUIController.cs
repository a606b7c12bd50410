namespace QProject;

/// <summary>The controller of the overlay of cut scenes. Each battle creates the overlay again.</summary>
public sealed class CutSceneUIController : GuiController<CutSceneUIEvent>
{
    public CutSceneUIEvent? cutsceneUIEvent => Screen;
}
