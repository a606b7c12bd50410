using LAdModule;

namespace QProject;

/// <summary>The publisher's two channels for events. They are forwarded by the class that shows its videos.</summary>
public static class XQAPI
{
    public static void SendFirsebaseEvent(string eventName, string? param) => PlatManager.CurrentPlat.SendFirebaseLog(eventName, param);

    public static void sendFBEvent(string eventName) => PlatManager.CurrentPlat.SendFacebookLog(eventName, "");
}
