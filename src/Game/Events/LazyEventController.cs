using Morvane.Engine;

namespace QProject;

/// <summary>The rules of the live event.</summary>
public sealed partial class LazyEventController : Component
{
    /// <summary>Whether the server's event is active by the server's clock.</summary>
    public bool isValidEventTime() => Server.isSpecEventValid && Server.endSpecEvent.ToFileTime() > Server.lServerTime;

    public bool isValidEventConditionInCDNData() => BundleUtil.IsLoadFromBundle();

    /// <summary>Whether the live event is active, and its files are loaded.</summary>
    public bool isValidEventTimeAndDownloadDone() => isValidEventTime() && isValidEventConditionInCDNData();

    /// <summary>
    /// Whether the described event is active by the local clock. This is enough to announce the event, but not to play it.
    /// </summary>
    public bool isValidLocalEventTime() => Clock.LocalNow >= EventStatics.s_mStartEventTime && Clock.LocalNow < EventStatics.s_mEndEventTime;

    /// <summary>Whether the crossbow trial is active for this player.</summary>
    public bool isValidMonkeyEventTime() => Server.isMonkeyEventValid;

    public bool isValidMonkeyEventConditionInCDNData() => BundleUtil.IsLoadFromMonkeyEventBundle();

    /// <summary>Whether the crossbow trial is active, and its files are loaded.</summary>
    public bool isValidMonkeyEventTimeAndDownloadDone() => isValidMonkeyEventTime() && isValidMonkeyEventConditionInCDNData();
}
