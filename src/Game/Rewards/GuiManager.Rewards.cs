using Morvane.Engine;

namespace QProject;

public sealed partial class GuiManager
{
    public TimingGiftController timingGiftController;

    /// <summary>Whether the gift machine has drawn a gift that the player does not know yet.</summary>
    internal bool AreReelsSpinning =>
        timingGiftController.OrNull()?.controlTimingGift is { SceneObject.ActiveInHierarchy: true } machine && machine.isSpinning();
    public DailyBonusGuiController dailyBonusGuiController;
    public GiftCodeController giftCodeGuiController;
}
