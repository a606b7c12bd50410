namespace QProject;

/// <summary>Reminders that reach the player while the game is closed. Nothing on a desktop delivers them.</summary>
public sealed partial class LocalNotificationManager : SingletonMono<LocalNotificationManager>
{
    /// <summary>A free spin of the gift machine will be ready in so many seconds.</summary>
    public void PushNotificationCasino(long remainTimeInSeconds) { }
}
