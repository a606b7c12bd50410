using System.Globalization;
using Morvane.Engine;

namespace QProject;

/// <summary>Offers a video when the player comes back to the map. It asks again after a day at the earliest once it had an answer.</summary>
public sealed partial class GuiWatchVideo2 : Component
{
    const string LOCAL_CHECKPOINT_SAVE_KEY = "checkpointShowOfferVideoAds";
    const int Percent = 100, LeastGold = 1;

    /// <summary>Seconds in which the map may be looked at first.</summary>
    public const float Delay = 0.75f;

    sealed class Question
    {
        public bool IsFromOffer, WasAskedAfterBattle;
        public int Mission = 1;
    }

    static readonly PerRun<Question> asked = new(() => new Question());

    public Label lblGoldValue;

    /// <summary>The tick in the box that wants no more offers today.</summary>
    public SceneObject goCheckIconDoNotShowToday;

    /// <summary>The last video on the map was asked for here.</summary>
    public static bool isAdsFromPopupOffer { get => asked.Value.IsFromOffer; set => asked.Value.IsFromOffer = value; }

    /// <summary>The highest mission when the offer was made.</summary>
    public static int maxMissionIDReceived { get => asked.Value.Mission; private set => asked.Value.Mission = value; }

    /// <summary>The result has just offered the same, or the piggy bank beside it has asked to be opened.</summary>
    public static bool WasAskedAfterBattle { get => asked.Value.WasAskedAfterBattle; set => asked.Value.WasAskedAfterBattle = value; }

    static VideoAdsInfo? Watched => Record.dicVideoAdsInfo;

    /// <summary>Whether this player is asked at all now.</summary>
    public static bool IsShowOfferWorldMap() =>
        isEnableGuiWatchVideoFromServer && isEnableGuiWatchVideoFromDeltaDNA && Game.isPlayedFirstBattle && !Game.isWatchAdsDoubleReward
        && Game.GetHighestMissionID() >= maxMissionIDToShowOffer
        && Clock.LocalNow.Ticks - QUtil.BegunAt(Checkpoint, Clock.LocalNow.Ticks, TimeSpan.TicksPerDay) >= TimeSpan.TicksPerDay;

    /// <summary>When the offer was last answered; a damaged entry counts as never.</summary>
    static long Checkpoint =>
        long.TryParse(Preferences.GetText(LOCAL_CHECKPOINT_SAVE_KEY), CultureInfo.InvariantCulture, out long answered) ? answered : 0;

    static void Rest() => Preferences.SetText(LOCAL_CHECKPOINT_SAVE_KEY, SavedText.Of(Clock.LocalNow.Ticks));

    public void ShowWatchVideoOffer()
    {
        SceneObject.SetActive(true);
        goCheckIconDoNotShowToday.SetActive(false);
        lblGoldValue.Text = $"{AdsManager.GoldOfVideo}";
        maxMissionIDReceived = Game.GetHighestMissionID();
        Game.trackingManager.OrNull()?.LogFBWMVideoOfferShowing();
    }

    /// <summary>The offer stays open behind the video: whoever left it too early may try again.</summary>
    [Message]
    public void OnBtnYes()
    {
        if (QSystem.HasInternetStatus())
        {
            Game.trackingManager.OrNull()?.LogFBWMVideoOfferClicked();
            isAdsFromPopupOffer = true;
            Rest();
        }
        AdsManager.instance.AskForVideo(AdsManager.MEDIATION_STATE.WORLDMAP);
    }

    [Message]
    public void OnBtnNo()
    {
        if (Watched is { } watched)
            watched.viewAdsWorldMapCount = 0;
        SceneObject.SetActive(false);
        PopupController.Instance?.Pop();
    }

    /// <summary>Ticks the box, which is an answer, too.</summary>
    [Message]
    public void DonotshowTodayClick()
    {
        goCheckIconDoNotShowToday.SetActive(true);
        Rest();
        Game.trackingManager.OrNull()?.LogFBWMVideoOfferIgnored();
        OnBtnNo();
    }

    /// <summary>What the mediation's videos pay on the map.</summary>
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
            Game.Give(reward, "video");
            Game.trackingManager.OrNull()?.LogGA_Received(reward, TrackingManager.GAGameLocation.WORLDMAP_ADS);
        }
    }

    /// <summary>The server's rule is pairs of a chance in percent and gold. One whose chances do not add up gives the least.</summary>
    public static int GetFreeGoldAdsRule(int randValue)
    {
        int[][] pairs = [.. Server.freeGoldAdsRule.Chunk(2)];
        if (!pairs.All(static pair => pair.Length == 2) || pairs.Sum(static pair => pair[0]) != Percent)
            return LeastGold;
        int reached = 0;
        return pairs.First(pair => randValue < (reached += pair[0]))[1];
    }
}
