namespace QProject;

public sealed partial class GuiManager
{
    public TimingGiftController timingGiftController;
    public DailyBonusGuiController dailyBonusGuiController;
    public GiftCodeController giftCodeGuiController;
}
