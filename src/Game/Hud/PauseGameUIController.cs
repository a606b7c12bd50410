using Morvane.Engine;

namespace QProject;

public sealed class PauseGameUIController : GuiController<PauseGameUI>
{
    public PauseGameUI? pauseGameUI => Screen;

    public override void Show(params object[] args) => pauseGameUI.OrNull()?.Show();

    public override void Hide(params object[] args) => pauseGameUI.OrNull()?.Hide();
}
