namespace QProject;

public sealed class GuiAchievementEventController : GuiController<GuiAchievementEvent>
{
    public override void Show(params object[] args) => Screen?.Show();
}
