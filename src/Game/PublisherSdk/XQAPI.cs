namespace QProject;

/// <summary>The publisher's two channels for events. None is attached: reports end on this machine.</summary>
public static class XQAPI
{
    public static void SendFirsebaseEvent(string eventName, string? param) =>
        ReportLog.Add(ReportChannel.Publisher, eventName, null, new() { { "param", param } });

    public static void sendFBEvent(string eventName) => ReportLog.Add(ReportChannel.Publisher, eventName, null, []);
}
