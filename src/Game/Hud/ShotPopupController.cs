using Morvane.Engine;

namespace QProject;

public sealed class ShotPopupController : GuiController<ShotPopup>
{
    public ShotPopup? shotPopup => Screen;

    public override SceneObject? Init()
    {
        var made = base.Init();
        shotPopup?.Init();
        return made;
    }

    public override void Show(params object[] args) => shotPopup?.ShowMe();
}
