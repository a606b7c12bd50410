using Morvane.Engine;

namespace QProject;

/// <summary>Shares moments of the game with friends. No network is connected: all calls are ignored.</summary>
public sealed partial class GetSocialManager : Component
{
    static readonly PerRun<GetSocialManager?> current = new(() => null);

    protected override void OnFirstFrame() => current.Value = this;

    public static void CaptureTriggerZombieDead(int countZBDeadAtOneShot, int countZBHeadShotAtOneShot, bool isLastShot) { }

    public static void ShowActivities() { }
}
