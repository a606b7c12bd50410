using Morvane.Engine;

namespace QProject;

public sealed partial class GuiManager
{
    public TimingGiftController timingGiftController;
    public DailyBonusGuiController dailyBonusGuiController;
    public GiftCodeController giftCodeGuiController;

    /// <summary>The gift for coming during a live event; none without its screen.</summary>
    [Runtime] public GuiController? dialogLoginRewardController;
}
