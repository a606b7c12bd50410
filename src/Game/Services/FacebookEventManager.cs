using Morvane.Engine;

namespace QProject;

/// <summary>The connection to a social network. None is connected: all calls are ignored, and no callback is called.</summary>
public sealed partial class FacebookEventManager : Component
{
    public FacebookManager facebookManager = new();

    /// <param name="valueToSum">A value that the network adds up over all events of this name.</param>
    public void LogEvent(string logEvent, float? valueToSum = null, ReportValues? parameters = null) { }

    // Friends.
    public void AddFriend(bool autoLogin) { }

    public void OpenAppRequest(bool autoLogin) { }

    public void OpenFanpage(bool autoLogin) { }
}
