namespace QProject;

/// <summary>Where moments worth sharing would go. No network is connected.</summary>
public static class GetSocialManager
{
    public static void CaptureTriggerZombieDead(int countZBDeadAtOneShot, int countZBHeadShotAtOneShot, bool isLastShot) { }
}
