using Morvane.Engine;

namespace QProject;

/// <summary>Hears from the whole game what the player does. No analytics service is attached: reports end on this machine.</summary>
public sealed partial class TrackingManager : Component
{
    public enum StopTrackingReason
    {
        BUY_OVER_TWO_100_PACKS = 0,
        BUY_100_AND_50_PACKS = 1,
        BUY_100_PACK_FIRST = 2,
        GAMEMONEY_OVER_25M = 3,
        PAYMONEY_OVER_50K = 4,
    }

    string? userId;

    static QSystem Game => SingletonMono<QSystem>.instance;

    public void SetUserId(string? userId) => this.userId = userId;

    public string? GetUserId() => userId;

    /// <summary>Leaves a player out of the figures whose numbers are not plausible.</summary>
    public void StopTracking(StopTrackingReason reason) => Game.userData.skipTracking = true;
}
