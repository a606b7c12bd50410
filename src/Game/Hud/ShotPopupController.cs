using Morvane.Engine;

namespace QProject;

public sealed class ShotPopupController : GuiController<ShotPopup>
{
    public ShotPopup? shotPopup => Screen;

    public override SceneObject? Init()
    {
        var popup = base.Init();
        shotPopup?.Init();
        return popup;
    }

    public override void Show(params object[] args) => shotPopup?.ShowMe();
}
