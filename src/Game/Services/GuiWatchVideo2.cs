using System.Globalization;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Offers a video when the player returns to the map. After the player has requested the video or set the check mark, at
/// least one day passes before the next offer. The button "No" only closes the window.
/// </summary>
public sealed partial class GuiWatchVideo2 : Component
{
    const string LOCAL_CHECKPOINT_SAVE_KEY = "checkpointShowOfferVideoAds";
    const int Percent = 100, MinGold = 1;

    /// <summary>Delay in seconds, so that the player can look at the map first.</summary>
    public const float Delay = 0.75f;

    sealed class OfferState
    {
        public bool IsFromOffer, WasOfferedAfterBattle;
        public int Mission = 1;
    }

    static readonly PerRun<OfferState> offerState = new(() => new OfferState());

    public Label lblGoldValue;

    /// <summary>The check mark for no more offers today.</summary>
    public SceneObject goCheckIconDoNotShowToday;

    /// <summary>Whether the player requested the last video on the map in this window.</summary>
    public static bool isAdsFromPopupOffer { get => offerState.Value.IsFromOffer; set => offerState.Value.IsFromOffer = value; }

    /// <summary>The highest mission when the offer was made.</summary>
    public static int maxMissionIDReceived { get => offerState.Value.Mission; private set => offerState.Value.Mission = value; }

    /// <summary>Whether the result screen has just made the same offer, or the piggy bank has asked to be opened there.</summary>
    public static bool WasOfferedAfterBattle { get => offerState.Value.WasOfferedAfterBattle; set => offerState.Value.WasOfferedAfterBattle = value; }

    static VideoAdsInfo? WatchedVideos => Record.dicVideoAdsInfo;

    /// <summary>Whether the offer can be shown to this player now.</summary>
    public static bool IsShowOfferWorldMap() =>
        isEnableGuiWatchVideoFromServer && isEnableGuiWatchVideoFromDeltaDNA && Game.isPlayedFirstBattle && !Game.isWatchAdsDoubleReward
        && Game.GetHighestMissionID() >= maxMissionIDToShowOffer
        && Clock.LocalNow.Ticks - QUtil.CorrectStartTime(CooldownStartTicks, Clock.LocalNow.Ticks, TimeSpan.TicksPerDay) >= TimeSpan.TicksPerDay;

    /// <summary>When the one-day wait was last started. An invalid entry counts as never.</summary>
    static long CooldownStartTicks =>
        long.TryParse(Preferences.GetText(LOCAL_CHECKPOINT_SAVE_KEY), CultureInfo.InvariantCulture, out long start) ? start : 0;

    static void StartCooldown() => Preferences.SetText(LOCAL_CHECKPOINT_SAVE_KEY, SavedText.Format(Clock.LocalNow.Ticks));

    public void ShowWatchVideoOffer()
    {
        SceneObject.SetActive(true);
        goCheckIconDoNotShowToday.SetActive(false);
        lblGoldValue.Text = $"{AdsManager.GoldPerVideo}";
        maxMissionIDReceived = Game.GetHighestMissionID();
        Game.trackingManager.OrNull()?.LogFBWMVideoOfferShowing();
    }

    /// <summary>
    /// Starts the video. The offer stays open behind it, so that a player who closes the video too early can try again.
    /// </summary>
    [Message]
    public void OnBtnYes()
    {
        if (QSystem.HasInternetStatus())
        {
            Game.trackingManager.OrNull()?.LogFBWMVideoOfferClicked();
            isAdsFromPopupOffer = true;
            StartCooldown();
        }
        AdsManager.instance.RequestVideo(AdsManager.MEDIATION_STATE.WORLDMAP);
    }

    [Message]
    public void OnBtnNo()
    {
        if (WatchedVideos is { } watched)
            watched.viewAdsWorldMapCount = 0;
        SceneObject.SetActive(false);
        PopupController.Instance?.Pop();
    }

    /// <summary>Sets the check mark, starts the one-day wait, and closes the window.</summary>
    [Message]
    public void DonotshowTodayClick()
    {
        goCheckIconDoNotShowToday.SetActive(true);
        StartCooldown();
        Game.trackingManager.OrNull()?.LogFBWMVideoOfferIgnored();
        OnBtnNo();
    }

    /// <summary>Pays the reward for a video of the mediation on the map.</summary>
    public static void GiveWorldMapFreeGold()
    {
        if (isAdsFromPopupOffer)
            Give(new Reward(RewardKind.Cash, cashBaseValue * maxMissionIDReceived), new Reward(RewardKind.Gold, goldValue));
        else
            Give(new Reward(RewardKind.Gold, GetFreeGoldAdsRule(QSystem.random.Next(0, Percent))));
    }

    static void Give(params ReadOnlySpan<Reward> rewards)
    {
        foreach (var reward in rewards)
        {
            Game.Grant(reward, "video");
            Game.trackingManager.OrNull()?.LogGA_Received(reward, TrackingManager.GAGameLocation.WORLDMAP_ADS);
        }
    }

    /// <summary>
    /// Draws gold from the server's pairs of a probability in percent and an amount. If the
    /// probabilities do not add up to 100, returns the minimum.
    /// </summary>
    public static int GetFreeGoldAdsRule(int randValue)
    {
        int[][] pairs = [.. Server.freeGoldAdsRule.Chunk(2)];
        if (!pairs.All(static pair => pair.Length == 2) || pairs.Sum(static pair => pair[0]) != Percent)
            return MinGold;
        int percentSum = 0;
        return pairs.First(pair => randValue < (percentSum += pair[0]))[1];
    }
}
