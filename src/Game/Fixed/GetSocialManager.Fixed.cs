using Morvane.Engine;

namespace QProject;

public sealed partial class GetSocialManager
{
    public static GetSocialManager? Instance => current.Value.OrNull();

    public static void TakeScreenCapture(int id, string name, float timeWait, bool takeNow) { }

    public static void ReInit() { }

    public static void ShowSmartInvites() { }

    public static void DeleteScreenshotAndResume() { }

    public static void PostScreenshotAndResume(string title) { }

    public static void TakeScreenshotAndShowReview() { }

    public static void CaptureTriggerBoost(CaptureTrigger.BoostType type, int numZombieEff) { }

    public static void CreateOrLoginSocialWithFacebook(string AccessToken) { }
}
