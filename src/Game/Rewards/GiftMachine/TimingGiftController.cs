using Morvane.Engine;

namespace QProject;

/// <summary>Opens the gift machine, which closes itself.</summary>
public sealed class TimingGiftController : GuiController<ControlTimingGift>
{
    public ControlTimingGift? controlTimingGift => Screen.OrNull();

    public override SceneObject? Init()
    {
        var root = base.Init();
        Screen?.Init();
        return root;
    }

    public override void Show(params object[] args) => Screen?.ShowTimingGift();
}
