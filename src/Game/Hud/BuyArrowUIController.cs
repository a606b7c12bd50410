using Morvane.Engine;

namespace QProject;

/// <summary>The offer of arrows, as the registry knows it.</summary>
public sealed class BuyArrowUIController : GuiController<BuyArrowUI>
{
    public BuyArrowUI? buyArrowUI => Screen;

    public override void Show(params object[] args) => buyArrowUI.OrNull()?.Show();

    public override void Hide(params object[] args) => buyArrowUI.OrNull()?.Hide();
}
