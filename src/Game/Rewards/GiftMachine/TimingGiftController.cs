using Morvane.Engine;

namespace QProject;

/// <summary>The gift machine, as the registry of screens knows it. It closes itself.</summary>
public sealed class TimingGiftController : GuiController<ControlTimingGift>
{
    public ControlTimingGift? controlTimingGift => Screen.OrNull();

    public override SceneObject? Init()
    {
        var made = base.Init();
        Screen?.Init();
        return made;
    }

    public override void Show(params object[] args) => Screen?.ShowTimingGift();
}
