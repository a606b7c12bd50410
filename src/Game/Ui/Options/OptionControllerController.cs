using Morvane.Engine;

namespace QProject;

/// <summary>The options, as the registry knows them.</summary>
public sealed class OptionControllerController : GuiController<OptionController>
{
    public override void Show(params object[] args) => Screen?.ShowMe();

    public override void Hide(params object[] args) => Screen.OrNull()?.HideMe();

    /// <summary>This game and its copy are equal now.</summary>
    public void HideSynBtn() => Screen.OrNull()?.syncBtns.SetActive(false);
}
