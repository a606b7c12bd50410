namespace QProject;

public sealed class GuiChallengeEventController : GuiController<GuiChallengeEvent>
{
    public override void Show(params object[] args) => Screen?.Show();
}
