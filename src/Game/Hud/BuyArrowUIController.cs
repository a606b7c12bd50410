using Morvane.Engine;

namespace QProject;

/// <summary>The offer of arrows, as the registry knows it.</summary>
public sealed partial class BuyArrowUIController : GuiController
{
    [Runtime] public BuyArrowUI? buyArrowUI;
}
