using Morvane.Engine;

namespace QProject;

/// <summary>The result of a battle, as the registry of screens knows it. Every battle gets a new one.</summary>
public sealed class UIResultControl : GuiController
{
    [Runtime] public ControlResult? controlResult;

    public override SceneObject? Init()
    {
        var made = base.Init();
        controlResult = made?.GetComponent<ControlResult>();
        return made;
    }

    public override void Show(params object[] args)
    {
        controlResult.OrNull()?.ShowMe();
        base.Show(args);
    }
}
