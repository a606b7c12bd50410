using Morvane.Engine;

namespace QProject;

/// <summary>Where moments worth sharing would go, and what friends do. No network is connected: whatever is told ends here.</summary>
public sealed partial class GetSocialManager : Component
{
    static readonly PerRun<GetSocialManager?> current = new(() => null);

    protected override void OnFirstFrame() => current.Value = this;

    public static void CaptureTriggerZombieDead(int countZBDeadAtOneShot, int countZBHeadShotAtOneShot, bool isLastShot) { }

    public static void ShowActivities() { }
}
