using Morvane.Engine;

namespace QProject;

// When a video is offered after a lost battle, and what it pays. The server can change these values.
public sealed partial class AdsManager
{
    sealed class Terms
    {
        public int Battles = 2, Minutes = 3, Gold = 33, Cash = 75;
    }

    static readonly PerRun<Terms> afterDefeat = new(() => new Terms());

    /// <summary>Number of lost battles after which a video is offered.</summary>
    public static int SHOW_ADS_FAILED_BATTLE_N_TIME { get => afterDefeat.Value.Battles; set => afterDefeat.Value.Battles = value; }

    /// <summary>Minutes after which a video is offered even after fewer lost battles.</summary>
    public static int SHOW_ADS_FAILED_BATTLE_N_MINS { get => afterDefeat.Value.Minutes; set => afterDefeat.Value.Minutes = value; }

    /// <summary>
    /// Probability in percent that the video pays the mission's gold, and the percentage of its cash that it pays.
    /// </summary>
    public static int SHOW_ADS_FAILED_BATTLE_RATE_OF_GOLD { get => afterDefeat.Value.Gold; set => afterDefeat.Value.Gold = value; }

    public static int SHOW_ADS_FAILED_BATTLE_RATE_OF_CASH { get => afterDefeat.Value.Cash; set => afterDefeat.Value.Cash = value; }
}
