namespace QProject;

public sealed partial class GuiManager
{
    public DailyBonusGuiController dailyBonusGuiController;
}
