using Morvane.Engine;

namespace QProject;

public sealed class BuyArrowUIController : GuiController<BuyArrowUI>
{
    public BuyArrowUI? buyArrowUI => Screen;

    public override void Show(params object[] args) => buyArrowUI.OrNull()?.Show();

    public override void Hide(params object[] args) => buyArrowUI.OrNull()?.Hide();
}
