using Morvane.Engine;

namespace QProject;

/// <summary>The layer of pop-ups, as the registry knows it.</summary>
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
