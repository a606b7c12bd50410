namespace QProject;

public sealed class GuiMovingSettingController : GuiController<GuiMovingSettingEvent>;
