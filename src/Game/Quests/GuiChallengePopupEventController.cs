namespace QProject;

/// <summary>Opens the reward of a won challenge without the challenges screen.</summary>
public sealed class GuiChallengePopupEventController : GuiController<GuiChallengePopupEvent>
{
    public override void Show(params object[] args) => Screen?.Show();
}
