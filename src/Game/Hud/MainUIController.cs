using Morvane.Engine;

namespace QProject;

/// <summary>The battle screen, as the registry knows it.</summary>
public sealed partial class MainUIController : GuiController, IHiddenByTurning
{
    [Runtime] public MainUIEvent? mainUIEvent;

    public override SceneObject? Init()
    {
        var made = base.Init();
        mainUIEvent = made?.GetComponent<MainUIEvent>();
        return made;
    }

    public override void Show(params object[] args)
    {
        mainUIEvent.OrNull()?.Show();
        base.Show(args);
    }
}
