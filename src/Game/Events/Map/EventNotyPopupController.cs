namespace QProject;

/// <summary>Opens the server's banner, which closes itself.</summary>
public sealed class EventNotyPopupController : GuiController<EventNotiPopup>
{
    public override void Show(params object[] args) => Screen?.Show();
}
