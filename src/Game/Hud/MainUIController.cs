using Morvane.Engine;

namespace QProject;

/// <summary>The battle screen, as the registry knows it.</summary>
public sealed partial class MainUIController : GuiController, IHiddenByTurning
{
    [Runtime] public MainUIEvent? mainUIEvent;
}
