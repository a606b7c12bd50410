using Morvane.Engine;

namespace QProject;

// When a lost battle is followed by a video, and what one pays. The server may change it.
public sealed partial class AdsManager
{
    sealed class Terms
    {
        public int Battles = 2, Minutes = 3, Gold = 33, Cash = 75;
    }

    static readonly PerRun<Terms> afterDefeat = new(() => new Terms());

    /// <summary>Lost battles after which a video is offered.</summary>
    public static int SHOW_ADS_FAILED_BATTLE_N_TIME { get => afterDefeat.Value.Battles; set => afterDefeat.Value.Battles = value; }

    /// <summary>Minutes after which a video is offered however few battles were lost.</summary>
    public static int SHOW_ADS_FAILED_BATTLE_N_MINS { get => afterDefeat.Value.Minutes; set => afterDefeat.Value.Minutes = value; }

    /// <summary>The chance in percent that it brings the mission's gold, and how much of its cash.</summary>
    public static int SHOW_ADS_FAILED_BATTLE_RATE_OF_GOLD { get => afterDefeat.Value.Gold; set => afterDefeat.Value.Gold = value; }

    public static int SHOW_ADS_FAILED_BATTLE_RATE_OF_CASH { get => afterDefeat.Value.Cash; set => afterDefeat.Value.Cash = value; }
}
