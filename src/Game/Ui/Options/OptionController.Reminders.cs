using Morvane.Engine;

namespace QProject;

// Whether the game may send reminders: one switch for all, or a panel with one switch for each kind.
public sealed partial class OptionController
{
    /// <summary>Whether the row opens the panel.</summary>
    public bool isUseNotificationFull = true;
    public SceneObject btnOpenNotify;
    public TagButton notifySP;
    public NotificationGuiEvent notiGuiEvent;

    void ShowReminders()
    {
        notiGuiEvent.SceneObject.SetActive(false);
        btnOpenNotify.SetActive(isUseNotificationFull);
        notifySP.SceneObject.SetActive(!isUseNotificationFull);
        ShowSwitch(notifySP, Record.isUseNotification);
    }

    [Message]
    public void OnOpenNotifyClick()
    {
        notiGuiEvent.SceneObject.SetActive(true);
        notiGuiEvent.Show();
    }

    [Message]
    public void NotificationOnOffClick()
    {
        ShowSwitch(notifySP, Record.isUseNotification = !Record.isUseNotification);
        Game.notificationManager.OrNull()?.InitAllNotifications();
    }
}
