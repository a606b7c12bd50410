using Morvane.Engine;

namespace QProject;

/// <summary>Opens the gift machine, which closes itself.</summary>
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
