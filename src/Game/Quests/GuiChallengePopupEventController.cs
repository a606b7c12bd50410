namespace QProject;

/// <summary>What a won challenge has paid, without the challenges around it.</summary>
public sealed class GuiChallengePopupEventController : GuiController<GuiChallengePopupEvent>
{
    public override void Show(params object[] args) => Screen?.Show();
}
