using Morvane.Engine;

namespace QProject;

/// <summary>Opens and closes the battle screen.</summary>
public sealed partial class MainUIController : GuiController<MainUIEvent>, IHiddenByRotation
{
    public MainUIEvent? mainUIEvent { get => Screen; set => Screen = value; }

    public override void Show(params object[] args)
    {
        mainUIEvent.OrNull()?.Show();
        base.Show(args);
    }
}
