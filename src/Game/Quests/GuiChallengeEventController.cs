namespace QProject;

/// <summary>The challenges, as the registry of screens knows them.</summary>
public sealed class GuiChallengeEventController : GuiController<GuiChallengeEvent>
{
    public override void Show(params object[] args) => Screen?.Show();
}
