using Morvane.Engine;

namespace QProject;

/// <summary>The battle screen, as the registry knows it.</summary>
public sealed partial class MainUIController : GuiController<MainUIEvent>, IHiddenByTurning
{
    public MainUIEvent? mainUIEvent { get => Screen; set => Screen = value; }

    public override void Show(params object[] args)
    {
        mainUIEvent.OrNull()?.Show();
        base.Show(args);
    }
}
