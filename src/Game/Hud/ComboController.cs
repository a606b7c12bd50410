using Morvane.Engine;

namespace QProject;

/// <summary>The combo, as the registry knows it.</summary>
public sealed partial class ComboController : GuiController
{
    [Runtime] public Combo? combo;
}
