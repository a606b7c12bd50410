using Morvane.Engine;

namespace QProject;

public sealed partial class GuiManager
{
    public TimingGiftController timingGiftController;

    /// <summary>The gift machine has drawn something that the player does not know yet.</summary>
    internal bool AreReelsTurning => timingGiftController.OrNull()?.controlTimingGift is { SceneObject.ActiveInHierarchy: true } machine && machine.isSpinning();
    public DailyBonusGuiController dailyBonusGuiController;
    public GiftCodeController giftCodeGuiController;
}
