using Morvane.Engine;

namespace QProject;

/// <summary>The gift machine, as the registry of screens knows it. It closes itself.</summary>
public sealed class TimingGiftController : GuiController
{
    [Runtime] public ControlTimingGift? controlTimingGift;

    public override SceneObject? Init()
    {
        var made = base.Init();
        controlTimingGift = made?.GetComponent<ControlTimingGift>();
        controlTimingGift.OrNull()?.Init();
        return made;
    }

    public override void Show(params object[] args)
    {
        controlTimingGift.OrNull()?.ShowTimingGift();
        base.Show(args);
    }
}
