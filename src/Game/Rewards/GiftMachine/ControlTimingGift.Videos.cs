using LAdModule;
using Morvane.Engine;

namespace QProject;

// Spins for videos. After one, the reel has a cooldown of two minutes for videos. A grey button replaces the other one, and
// counts down this time, or the rest of the day if all videos of the day were used. The button for a video is only shown if
// one is ready.
public sealed partial class ControlTimingGift
{
    /// <summary>The publisher's id of the ad placement.</summary>
    internal const int VideoPlacement = -2;

    /// <summary>Seconds after which buttons are enabled again that another spin has disabled.</summary>
    const int ReenableSeconds = 2;

    public List<TagButton> btnVideoSpin;

    /// <summary>Grey buttons that replace the buttons for videos during the cooldown.</summary>
    public List<TagButton> grayBtn;

    /// <summary>The second of the calendar at which the buttons are enabled again.</summary>
    [Runtime] public long timeUpdateVideo;

    /// <summary>The reel of the last spin for a video.</summary>
    [Runtime] public TGItemPanel itemCurrentVideo;

    /// <summary>Whether a spin for a video is in progress.</summary>
    [Runtime] public bool isRunVideoSpin;

    static readonly Func<long>[] cooldownStarts = [() => MyTools.ADBox1BegainTime, () => MyTools.ADBox2BegainTime, () => MyTools.ADBox3BegainTime];
    static readonly long[] cooldowns = [MyTools.ADBox1CD, MyTools.ADBox2CD, MyTools.ADBox3CD];

    /// <summary>
    /// Whether a spin for a video is available now. Players who have paid for a game
    /// without ads get it without watching one.
    /// </summary>
    internal static bool IsVideoReady => MyTools.HasRemovedAds ? !AreVideosUsedUp
        : AdsManager.instance.IsVideoAdsAvailable(AdsManager.MEDIATION_TYPE.REWARDED_VIDEO, AdsManager.MEDIATION_STATE.SPIN);

    static bool AreVideosUsedUp => AdHelper.GetPlaysLeftToday(VideoPlacement) == 0;

    void CheckVideoCooldowns()
    {
        bool isReady = IsVideoReady, isUsedUp = AreVideosUsedUp;
        for (int reel = 0; reel < grayBtn.Count; reel++)
        {
            long remainingSeconds = (isUsedUp
                ? MyTools.MillisecondsUntilMidnight
                : MyTools.GetRemainingCooldown(cooldownStarts[reel](), cooldowns[reel])) / 1000;
            SetVisible(grayBtn[reel], remainingSeconds > 0);
            SetVisible(btnVideoSpin[reel], remainingSeconds <= 0 && isReady);
            if (remainingSeconds > 0)
                ShowCooldown(reel, (int)remainingSeconds, isUsedUp);
        }
    }

    static void SetVisible(Widget button, bool isVisible)
    {
        if (button.SceneObject.ActiveSelf != isVisible)
            button.SceneObject.SetActive(isVisible);
    }

    readonly int[] shownCooldowns = new int[(int)TGItemPanel.Count];

    void ShowCooldown(int reel, int seconds, bool isUsedUp)
    {
        if (shownCooldowns[reel] == seconds)
            return;
        shownCooldowns[reel] = seconds;
        string time = VideoButton.FormatSeconds(seconds);
        grayBtn[reel].Text = isUsedUp ? QUtil.ParseString(TextId.NewClipsIn, time) : time;
    }

    void RequestVideo(int reel)
    {
        MyTools.CommLog("btnVideoSpin_click", null);
        if (MyTools.HasRemovedAds)
        {
            AdHelper.AddAdPlayedTimesToDayAtPosition(VideoPlacement);
            StartVideoSpin(reel);
            return;
        }
        LAdsAPI.ShowAd(VideoPlacement, isWatched =>
        {
            if (!isWatched || this == null)
                return;
            MyTools.CommLog("btnVideoSpin_success", null);
            MyTools.CheckLog("btnVideoSpin_num", null);
            StartVideoSpin(reel);
        });
    }

    void StartVideoSpin(int reel)
    {
        switch (reel)
        {
            case 0: MyTools.ADBox1BegainTime = MyTools.Now; break;
            case 1: MyTools.ADBox2BegainTime = MyTools.Now; break;
            case 2: MyTools.ADBox3BegainTime = MyTools.Now; break;
        }
        Game.trackingManager.OrNull()?.StartSpining((TGItemPanel)reel, TrackingManager.SpinningCost.VIDEO);
        currentSpintType = TGSpinType.Ads;
        ClickSpinVideo((TGItemPanel)reel);
    }

    public void ClickSpinVideo(TGItemPanel reel)
    {
        itemCurrentVideo = reel;
        EnabledButtonVideoSpin(false);
        AdsManager.instance.SetState(AdsManager.MEDIATION_STATE.SPIN);
        isRunVideoSpin = isWatchVideoForSpin = true;
        SetVideoSpin();
    }

    /// <summary>Starts the reel of the last spin for a video.</summary>
    public void SetVideoSpin()
    {
        int reel = (int)itemCurrentVideo;
        trackObjects[reel] ??= new DNAObjectTrackTimeSpin((int)DNATimeSpinType.VIDEO_ADS, 0);
        SetSpin(reel, freeSpin: true);
    }

    protected override void OnApplicationPause(bool paused)
    {
        if (paused || !isRunVideoSpin)
            return;
        isRunVideoSpin = false;
        CheckVideoSpin();
    }

    /// <summary>Called when the player returns from a video that has sent the game to the background.</summary>
    public void CheckVideoSpin() => EnableVideoSpins();

    void EnableVideoSpins()
    {
        EnabledButtonVideoSpin(true);
        ChangeTextVideoSpin(QUtil.GetString(TextId.WatchClip));
    }

    public void EnabledButtonVideoSpin(bool isEnabled)
    {
        foreach (var button in btnVideoSpin)
            SetEnabled(button, isEnabled);
    }

    public void ChangeTextVideoSpin(string text)
    {
        foreach (var button in btnVideoSpin)
            button.Text = text;
    }

    void CheckAdsSpin()
    {
        long now = QUtil.GetNumberOfSecondsFromMilestone();
        if (now < timeUpdateVideo)
            return;
        EnableVideoSpins();
        timeUpdateVideo = now + ReenableSeconds;
    }
}
