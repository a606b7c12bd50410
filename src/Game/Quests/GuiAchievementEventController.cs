namespace QProject;

/// <summary>The achievements, as the registry of screens knows them.</summary>
public sealed class GuiAchievementEventController : GuiController<GuiAchievementEvent>
{
    public override void Show(params object[] args) => Screen?.Show();
}
