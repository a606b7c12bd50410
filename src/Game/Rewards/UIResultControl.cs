using Morvane.Engine;

namespace QProject;

/// <summary>Opens the result of a battle. Each battle creates it again.</summary>
public sealed class UIResultControl : GuiController<ControlResult>
{
    public ControlResult? controlResult => Screen;

    public override void Show(params object[] args)
    {
        controlResult.OrNull()?.ShowMe();
        base.Show(args);
    }
}
