using Morvane.Engine;

namespace QProject;

/// <summary>Advertising, and what the player allows it to know.</summary>
public sealed partial class AdsManager : Singleton<AdsManager>
{
    public bool hasConsent { get; private set; }

    public void SetGDPRConsent(bool given)
    {
        hasConsent = given;
        Trace.Event("consent", $"given={given}");
    }
}
