using Morvane.Engine;

namespace QProject;

/// <summary>Passes notifications to the phone. On a computer, it does nothing.</summary>
public static partial class NotificationManager
{
    sealed class State
    {
        public NoClass Bridge = new();
        public bool IsOnPhone = OperatingSystem.IsAndroid();
    }

    static readonly PerRun<State> state = new(() => new State());

    public static NoClass notificationManager { get => state.Value.Bridge; set => state.Value.Bridge = value; }

    public static bool IsOnPhone { get => state.Value.IsOnPhone; set => state.Value.IsOnPhone = value; }

    internal static void CallNative(NoClass receiver, string method, params object?[] arguments)
    {
        if (IsOnPhone)
            receiver.Call(method, arguments);
    }

    static void CallNative(string method, params object?[] arguments) => CallNative(notificationManager, method, arguments);

    public static void CreateNotificationChannel(string channelId, string channelName, string channelDesc) =>
        CallNative("createNotificationChannel", channelId, channelName, channelDesc);

    public static void ShowNotification(int id, Notification notification, DateTime triggerAt, long interval, long intervalRange) =>
        CallNative("showNotification", id, notification.notificationObj,
            (long)(triggerAt.ToUniversalTime() - DateTime.UnixEpoch).TotalMilliseconds, interval, intervalRange);

    /// <param name="triggerIn">Milliseconds from now.</param>
    public static void ShowNotification(int id, Notification notification, long triggerIn, long interval, long intervalRange) =>
        ShowNotification(id, notification, Clock.LocalNow.AddMilliseconds(triggerIn), interval, intervalRange);

    public static void Cancel(int id) => CallNative("cancel", id);

    public static void RemoveAllBadger() => CallNative("removeAllBadger");
}
