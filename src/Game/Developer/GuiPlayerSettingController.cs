namespace QProject;

public sealed class GuiPlayerSettingController : GuiController<GuiPlayerSettingEvent>
{
    public override void Show(params object[] args) => Screen?.Show();
}
