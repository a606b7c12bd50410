using Morvane.Engine;

namespace QProject;

// What the map offers for a video, and to which players. The server can change these values.
public sealed partial class GuiWatchVideo2
{
    sealed class OfferSettings
    {
        public bool IsEnabledByCampaign = true, IsEnabledByServer = true;
        public int Mission = 11, Gold = 5, Cash = 300;
    }

    static readonly PerRun<OfferSettings> offerSettings = new(() => new OfferSettings());

    /// <summary>Whether the player's A/B campaign allows the offer on the map.</summary>
    public static bool isEnableGuiWatchVideoFromDeltaDNA
    {
        get => offerSettings.Value.IsEnabledByCampaign;
        set => offerSettings.Value.IsEnabledByCampaign = value;
    }

    /// <summary>Whether the server allows the offer on the map.</summary>
    public static bool isEnableGuiWatchVideoFromServer { get => offerSettings.Value.IsEnabledByServer; set => offerSettings.Value.IsEnabledByServer = value; }

    /// <summary>Number of the mission from which the map offers videos.</summary>
    public static int maxMissionIDToShowOffer { get => offerSettings.Value.Mission; set => offerSettings.Value.Mission = value; }

    public static int goldValue { get => offerSettings.Value.Gold; set => offerSettings.Value.Gold = value; }

    /// <summary>Cash per mission that the player has reached.</summary>
    public static int cashBaseValue { get => offerSettings.Value.Cash; set => offerSettings.Value.Cash = value; }
}
