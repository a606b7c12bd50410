using System.Globalization;
using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// A tag at the edge of the map that opens an event. While the event's files are missing, it offers
/// to download them and shows the progress.
/// </summary>
public sealed class HalloweenEventButton : Component
{
    public enum CDNEvent { LAZYEVENT, MONKEYEVENT }

    public enum EventState { NeedDownload, Downloading, DownloadDone, Ready }

    /// <summary>Seconds without progress until a download is cancelled.</summary>
    const float DownloadTimeoutSeconds = 45;

    /// <summary>Frames to wait until a finished download has been loaded.</summary>
    const int FramesToFinish = 5;

    /// <summary>
    /// The event's remaining time is red below this number of seconds. It is three days and one second, so that exactly
    /// three days are red too.
    /// </summary>
    const long RedTimeSeconds = 259_201;

    /// <summary>Vertical position of the name, and size of the icon, once the event is ready. In units.</summary>
    const float NameHeight = -36, IconSize = 75;

    public CDNEvent eventType;
    public Label? lbEventTime;
    public Label lbEventName, lbDownload, lbPercent;
    public Sprite eventIcon;
    public SceneObject goDownload;
    public Widget downloadIcon;
    public TweenScale scale;

    [Runtime] public EventState state;

    /// <summary>Frames since the download has finished.</summary>
    int skipframe;

    /// <summary>Seconds without progress.</summary>
    float timewaiting;

    /// <summary>Progress of the download in the last frame, from 0 to 1.</summary>
    float lastpercent;
    long shownSecond = -1;

    static ControlMap2D? Map => GuiManager.FindMap();

    bool IsLiveEvent => eventType == CDNEvent.LAZYEVENT;

    string BundleName => IsLiveEvent ? Game.GetUrlEventBundle() : NetworkInfos.CDN_FILE_EVENTMULTI_BUNDLE;

    bool IsLoaded => IsLiveEvent ? BundleUtil.IsLoadFromBundle() : BundleUtil.IsLoadFromMonkeyEventBundle();

    string ReportedName =>
        (IsLiveEvent ? TrackingManager.OBJ_CDN_DOWNLOADNAME.EVENT_BUNDLE : TrackingManager.OBJ_CDN_DOWNLOADNAME.MONKEY_EVENT_BUNDLE).ToString();

    /// <summary>Called when the map shows the event. The tag then opens it, or offers the download.</summary>
    public void Offer()
    {
        if (IsLoaded && DownloadManager.instance.IsBundleCached(BundleName))
            EventReady();
        else if (state != EventState.Downloading)
            NeedDownloadEvent();
    }

    public void NeedDownloadEvent()
    {
        state = EventState.NeedDownload;
        scale.Enabled = false;
        Transform.LocalScale = Vector3.One;
        goDownload.SetActive(true);
        lbPercent.SceneObject.SetActive(false);
        ShowDownload(TextId.Download);
    }

    public void EventReady()
    {
        state = EventState.Ready;
        goDownload.SetActive(false);
        scale.Enabled = true;
        lbEventName.Transform.LocalPosition = new Vector3(0, NameHeight, 0);
        eventIcon.Size = new Vector2(IconSize);
        shownSecond = -1;
    }

    /// <summary>
    /// Shows a text with the download icon to its left. Both move left if the text is wider than <c>TextWidth</c>,
    /// so that it stays on the tag.
    /// </summary>
    void ShowDownload(int textId)
    {
        const float TextWidth = 94, Start = 9;
        lbDownload.TextId = textId;
        float excess = Math.Max(0, lbDownload.Width - TextWidth);
        lbDownload.Transform.LocalPosition = lbDownload.Transform.LocalPosition with { X = Start - excess };
        downloadIcon.Transform.LocalPosition = downloadIcon.Transform.LocalPosition with { X = -(excess + (int)(lbDownload.Width / 2)) };
    }

    [Message]
    public void OnTagClick()
    {
        if (state == EventState.NeedDownload)
        {
            Game.trackingManager.OrNull()?.LogFBGameTimeBeginDownloadCDN(ReportedName);
            DownloadEvent();
        }
        else if (state == EventState.Ready && IsLiveEvent)
        {
            Map?.OpenHalloweenEvent();
        }
        else if (state == EventState.Ready)
        {
            Map?.OpenCrossBowEvent();
        }
    }

    void DownloadEvent()
    {
        state = EventState.Downloading;
        (timewaiting, lastpercent, skipframe) = (0, 0, 0);
        lbPercent.SceneObject.SetActive(true);
        lbPercent.Text = "0%";
        ShowDownload(TextId.Downloading);
        Game.QuickCheckNetworkShell(isUsable =>
        {
            if (!isUsable)
                StopDownload();
            else if (IsLiveEvent)
                Game.DownloadEventInWorldMap();
            else
                Game.DownloadMonkeyEventInWorldMap();
        });
    }

    protected override void OnFrame()
    {
        switch (state)
        {
            case EventState.Downloading: UpdateDownloadData(); break;
            case EventState.DownloadDone: UpdateDownloadDone(); break;
            case EventState.Ready: UpdateEventTime(); break;
        }
    }

    void UpdateDownloadData()
    {
        float progress = DownloadManager.instance.ProgressOfBundles([BundleName], resumeSupport: false);
        timewaiting = progress == lastpercent ? timewaiting + Clock.Delta : 0;
        if (progress != lastpercent)
            lbPercent.Text = string.Create(CultureInfo.InvariantCulture, $"{(int)(progress * 100)}%");
        lastpercent = progress;
        if (timewaiting >= DownloadTimeoutSeconds)
            StopDownload();
        else if (progress >= 1 && ++skipframe == FramesToFinish)
        {
            if (IsLoaded)
                state = EventState.DownloadDone;
            else
                StopDownload();
        }
    }

    void StopDownload()
    {
        Game.trackingManager.OrNull()?.LogFBGameTimeEndDownloadCDN(ReportedName, isError: true, "GameManualStopDownload");
        DownloadManager.instance.StopDownload(BundleName);
        ShowPopupUnstableNetwork();
        NeedDownloadEvent();
    }

    static void ShowPopupUnstableNetwork() =>
        PopupController.Instance?.Push(static _ => QMessageBox.instance.ShowNotice(QUtil.GetString(TextId.DownloadFailed)),
            PopupController.POPUP_NAME.DOWNLOAD_CDN_FAILED, PopupController.POPUP_TYPE.MESSAGEBOX, PopupController.DISPLAY_TYPE.WORLDMAP, [], 0);

    void UpdateDownloadDone()
    {
        Game.trackingManager.OrNull()?.LogFBGameTimeEndDownloadCDN(ReportedName, isError: false, errorMsg: "");
        DownloadEventDone();
        EventReady();
        if (IsLiveEvent && LiveEvents.isValidEventTimeAndDownloadDone() && !Record.hadGetLoginReward)
            Map?.CallOpenLoginRewardDialog();
    }

    /// <summary>Uses the downloaded files from now on, and updates the events on the map.</summary>
    void DownloadEventDone()
    {
        if (IsLiveEvent)
            Game.ProcessEventBundleData();
        Map?.CheckShowBtnEvent();
    }

    /// <summary>Updates the remaining time of the live event. The crossbow trial shows none.</summary>
    void UpdateEventTime()
    {
        if (lbEventTime is not { } label || !label.SceneObject.ActiveSelf)
            return;
        long remaining = IsLiveEvent && Server.endSpecEvent != default ? Server.endSpecEvent.ToFileTime() - Server.lServerTime : -1;
        long second = remaining / TimeSpan.TicksPerSecond;
        if (second == shownSecond && remaining >= 0)
            return;
        shownSecond = second;
        label.SceneObject.SetActive(remaining >= 0);
        label.Color = second >= RedTimeSeconds ? Palette.Cash : Palette.Blood;
        label.Text = QUtil.TimeToStringFull(remaining);
        if (remaining < 0)
            Map?.CheckShowBtnEvent();           // hides the tag if the event has ended
    }
}
