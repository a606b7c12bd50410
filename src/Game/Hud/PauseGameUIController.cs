using Morvane.Engine;

namespace QProject;

/// <summary>The pause screen, as the registry knows it.</summary>
public sealed class PauseGameUIController : GuiController
{
    [Runtime] public PauseGameUI? pauseGameUI;

    public override SceneObject? Init()
    {
        var made = base.Init();
        pauseGameUI = made?.GetComponent<PauseGameUI>();
        return made;
    }

    public override void Show(params object[] args) => pauseGameUI.OrNull()?.Show();

    public override void Hide(params object[] args) => pauseGameUI.OrNull()?.Hide();
}
