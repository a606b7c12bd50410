using Morvane.Engine;

namespace QProject;

/// <summary>The pause screen, as the registry knows it.</summary>
public sealed partial class PauseGameUIController : GuiController
{
    [Runtime] public PauseGameUI? pauseGameUI;
}
