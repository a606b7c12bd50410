using Morvane.Engine;

namespace QProject;

/// <summary>Where moments worth sharing would go, and what friends do. No network is connected: whatever is told ends here.</summary>
public sealed class GetSocialManager : Component
{
    static readonly PerRun<GetSocialManager?> current = new(() => null);

    public static GetSocialManager? Instance => current.Value.OrNull();

    protected override void OnFirstFrame() => current.Value = this;

    public static void TakeScreenCapture(int id, string name, float timeWait, bool takeNow) { }

    public static void ReInit() { }

    public static void ShowSmartInvites() { }

    public static void DeleteScreenshotAndResume() { }

    public static void PostScreenshotAndResume(string title) { }

    public static void CaptureTriggerZombieDead(int countZBDeadAtOneShot, int countZBHeadShotAtOneShot, bool isLastShot) { }

    public static void TakeScreenshotAndShowReview() { }

    public static void CaptureTriggerBoost(CaptureTrigger.BoostType type, int numZombieEff) { }

    public static void ShowActivities() { }

    public static void CreateOrLoginSocialWithFacebook(string AccessToken) { }
}
