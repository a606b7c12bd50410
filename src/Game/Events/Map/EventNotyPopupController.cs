namespace QProject;

/// <summary>The server's banner, as the registry knows it. It hides itself.</summary>
public sealed class EventNotyPopupController : GuiController<EventNotiPopup>
{
    public override void Show(params object[] args) => Screen?.Show();
}
