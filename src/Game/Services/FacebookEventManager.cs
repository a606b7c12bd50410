using Morvane.Engine;

namespace QProject;

/// <summary>The game's way to a social network. None is attached: whatever is handed over ends here, and no answer comes.</summary>
public sealed partial class FacebookEventManager : Component
{
    public FacebookManager facebookManager = new();

    /// <param name="valueToSum">What the network adds up over all such events.</param>
    public void LogEvent(string logEvent, float? valueToSum = null, ReportValues? parameters = null) { }

    // Friends.
    public void AddFriend(bool autoLogin) { }

    public void OpenAppRequest(bool autoLogin) { }

    public void OpenFanpage(bool autoLogin) { }
}
