using Morvane.Engine;

namespace QProject;

/// <summary>The look and sound of a notification.</summary>
public sealed partial class Notification
{
    public readonly NoClass notificationObj = new();

    public Notification(string smallResource, string contentTitle, string contentText, int type) => this.contentText = contentText;

    public Notification(string contentTitle, string contentText) => this.contentText = contentText;

    /// <summary>Text of the notification.</summary>
    public readonly string contentText;

    void CallNative(string method, params object?[] arguments) => NotificationManager.CallNative(notificationObj, method, arguments);

    public void SetContentInfo(string contentInfo) => CallNative("setContentInfo", contentInfo);

    public void SetWhen(long time) => CallNative("setWhen", time);

    /// <param name="pattern">Milliseconds of pause and vibration, alternating.</param>
    public void SetVibrate(long[] pattern) => CallNative("setVibrate", [pattern]);

    public void SetLights(int argb, int onMs, int offMs) => CallNative("setLights", argb, onMs, offMs);

    public void SetLights(Color argb, int onMs, int offMs) => SetLights(Pack(argb), onMs, offMs);

    static int Pack(Color color) => (Channel(color.A) << 24) | (Channel(color.R) << 16) | (Channel(color.G) << 8) | Channel(color.B);

    static int Channel(float fraction) => (int)MathF.Round(Math.Clamp(fraction, 0, 1) * byte.MaxValue);

    public void SetSticky(bool sticky) => CallNative("setSticky", sticky);

    public void EnableSound(bool enable) => CallNative("enableSound", enable);
}
