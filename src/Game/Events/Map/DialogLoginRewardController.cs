using Morvane.Engine;

namespace QProject;

/// <summary>Opens and closes the reward for the first visit during a live event.</summary>
public sealed class DialogLoginRewardController : GuiController<DialogLoginReward>
{
    public override void Show(params object[] args) => Screen?.ShowMe();

    public override void Hide(params object[] args) => Screen.OrNull()?.HideMe();

    /// <summary>Called after a purchase. Closes the offer of skins, but not a reward that has not been claimed yet.</summary>
    public void CloseOffer() => Screen.OrNull()?.Dialog_SkinPack.HideMe();
}
