using Morvane.Engine;

namespace QProject;

public sealed class OptionControllerController : GuiController<OptionController>
{
    public override void Show(params object[] args) => Screen?.ShowMe();

    public override void Hide(params object[] args) => Screen.OrNull()?.HideMe();

    /// <summary>Called when this game and its copy in the cloud are equal.</summary>
    public void HideSynBtn() => Screen.OrNull()?.syncBtns.SetActive(false);
}
