using Morvane.Engine;

namespace QProject;

/// <summary>The gift for coming during a live event, as the registry knows it.</summary>
public sealed class DialogLoginRewardController : GuiController<DialogLoginReward>
{
    public override void Show(params object[] args) => Screen?.ShowMe();

    public override void Hide(params object[] args) => Screen.OrNull()?.HideMe();

    /// <summary>Something was bought: the offer of skins closes. A gift that nobody has claimed yet stays.</summary>
    public void EndOffer() => Screen.OrNull()?.Dialog_SkinPack.HideMe();
}
