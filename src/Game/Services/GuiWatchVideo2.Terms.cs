using Morvane.Engine;

namespace QProject;

// What the map offers for a video, and to which players. The server can change these values.
public sealed partial class GuiWatchVideo2
{
    sealed class Terms
    {
        public bool IsOnByCampaign = true, IsOnByServer = true;
        public int Mission = 11, Gold = 5, Cash = 300;
    }

    static readonly PerRun<Terms> terms = new(() => new Terms());

    /// <summary>Whether the player's A/B campaign allows the offer on the map.</summary>
    public static bool isEnableGuiWatchVideoFromDeltaDNA { get => terms.Value.IsOnByCampaign; set => terms.Value.IsOnByCampaign = value; }

    /// <summary>Whether the server allows the offer on the map.</summary>
    public static bool isEnableGuiWatchVideoFromServer { get => terms.Value.IsOnByServer; set => terms.Value.IsOnByServer = value; }

    /// <summary>Number of the mission from which the map offers videos.</summary>
    public static int maxMissionIDToShowOffer { get => terms.Value.Mission; set => terms.Value.Mission = value; }

    public static int goldValue { get => terms.Value.Gold; set => terms.Value.Gold = value; }

    /// <summary>Cash per mission that the player has reached.</summary>
    public static int cashBaseValue { get => terms.Value.Cash; set => terms.Value.Cash = value; }
}
