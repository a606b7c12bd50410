using Morvane.Engine;

namespace QProject;

// When a video is offered after a lost battle, and what it pays. The server can change these values.
public sealed partial class AdsManager
{
    sealed class OfferSettings
    {
        public int Battles = 2, Minutes = 3, Gold = 33, Cash = 75;
    }

    static readonly PerRun<OfferSettings> defeatOfferSettings = new(() => new OfferSettings());

    /// <summary>Number of lost battles after which a video is offered.</summary>
    public static int SHOW_ADS_FAILED_BATTLE_N_TIME { get => defeatOfferSettings.Value.Battles; set => defeatOfferSettings.Value.Battles = value; }

    /// <summary>Minutes after which a video is offered even after fewer lost battles.</summary>
    public static int SHOW_ADS_FAILED_BATTLE_N_MINS { get => defeatOfferSettings.Value.Minutes; set => defeatOfferSettings.Value.Minutes = value; }

    /// <summary>
    /// Probability in percent that the video pays the mission's gold, and the percentage of its cash that it pays.
    /// </summary>
    public static int SHOW_ADS_FAILED_BATTLE_RATE_OF_GOLD { get => defeatOfferSettings.Value.Gold; set => defeatOfferSettings.Value.Gold = value; }

    public static int SHOW_ADS_FAILED_BATTLE_RATE_OF_CASH { get => defeatOfferSettings.Value.Cash; set => defeatOfferSettings.Value.Cash = value; }
}
