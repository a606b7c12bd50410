using Morvane.Engine;

namespace QProject;

/// <summary>The result of a battle, as the registry of screens knows it. Every battle gets a new one.</summary>
public sealed class UIResultControl : GuiController<ControlResult>
{
    public ControlResult? controlResult => Screen;

    public override void Show(params object[] args)
    {
        controlResult.OrNull()?.ShowMe();
        base.Show(args);
    }
}
