namespace QProject;

/// <summary>The publisher's two channels for events; none is attached, so nothing leaves the game.</summary>
public static partial class XQAPI
{
    public static void SendFirsebaseEvent(string eventName, string? number) { }

    public static void sendFBEvent(string eventName) { }
}
