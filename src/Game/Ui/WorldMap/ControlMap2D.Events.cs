using Morvane.Engine;

namespace QProject;

// The tags of the live events at the edge of the map, which open the events' screens.
public sealed partial class ControlMap2D
{
    /// <summary>Distance between two tags, in units.</summary>
    const float TagSpacing = 154;

    public SceneObject eventBtn, bossChallengeBtn, eventCrossBowBtn;
    public Label eventCrossBowName;

    /// <summary>The tag of the item exchange.</summary>
    public EventIconOnMapController eventIconOnMapController;

    /// <summary>The displayed number of seconds until the announced crossbow trial starts; -1 before the first countdown.</summary>
    [Runtime] public long timeToMonkeyEventStart = -1;

    public EventController eventController => Screens.eventController;

    /// <summary>Shows the tags of the current events.</summary>
    public void CheckShowBtnEvent()
    {
        bool isFree = !QTutorialManager.isTutorialPlay;
        bool isActive = isFree && Server.isSpecEventValid && LiveEvents.isValidEventTime();
        // If only the local clock says that the event is active, it is just announced.
        bool isAnnounced = isFree && !Server.isSpecEventValid && LiveEvents.isValidLocalEventTime() && LiveEvents.isValidEventConditionInCDNData();
        bool hasBoss = isActive && EventStatics.EVENT_BOSS_CHALLENGE && LiveEvents.isValidEventConditionInCDNData();
        ParentOf(eventBtn).SetActive(isActive || isAnnounced);
        ParentOf(bossChallengeBtn).SetActive(hasBoss);
        if (isActive || isAnnounced)
            eventBtn.GetComponent<HalloweenEventButton>()!.Offer();

        bool isTrialActive = isFree && LiveEvents.isValidMonkeyEventTime();
        ParentOf(eventCrossBowBtn).SetActive(isTrialActive || (isFree && IsTrialAnnounced));
        if (isTrialActive)
        {
            eventCrossBowName.TextId = TextId.CrossbowTrial;
            eventCrossBowBtn.GetComponent<HalloweenEventButton>()!.Offer();
        }
        ArrangeTags();
    }

    /// <summary>Arranges the tags in a row from the right, the offers last. A column would cover points on the map.</summary>
    void ArrangeTags()
    {
        float x = 0;
        foreach (var tag in (ReadOnlySpan<SceneObject>)[eventBtn, bossChallengeBtn, eventCrossBowBtn, rightButtons.SceneObject])
        {
            if (!ParentOf(tag).ActiveSelf)
                continue;
            tag.Transform.LocalPosition = tag.Transform.LocalPosition with { X = x };
            x -= TagSpacing;
        }
    }

    static bool IsTrialAnnounced =>
        !Server.isMonkeyEventValid && Server.eventWillStart != default && Server.eventWillStart.ToFileTime() > Server.lServerTime;

    static SceneObject ParentOf(SceneObject button) => button.Transform.Parent!.SceneObject;

    /// <summary>
    /// Updates the tag of the crossbow trial, which counts down to the start and disappears with the last game.
    /// </summary>
    void UpdateMoneyEventButtonStatus()
    {
        bool wasActive = Server.isMonkeyEventValid;
        LiveEvents.ActiveNextMiniEvent();
        if (Server.isMonkeyEventValid != wasActive)
            CheckShowBtnEvent();
        if (!IsTrialAnnounced || !ParentOf(eventCrossBowBtn).ActiveSelf)
            return;
        long remaining = (Server.eventWillStart.ToFileTime() - Server.lServerTime) / TimeSpan.TicksPerSecond;
        if (remaining == timeToMonkeyEventStart)
            return;
        timeToMonkeyEventStart = remaining;
        eventCrossBowName.Text = QUtil.ParseString(TextId.StartsIn, QUtil.TimeToString((int)remaining));
    }

    [Message]
    public void OpenHalloweenEvent()
    {
        if (!CanOpenEvent() || EventStatics.Form is not (EventForm.FORM1 or EventForm.FORM2))
            return;
        Game.subMapState = SubMapState.MAP_STATE_EVENT;
        if (EventStatics.Form == EventForm.FORM1)
            Screens.halloweenEvent.ShowEvent();
        else
            Screens.stpatrickEvent.ShowEvent();
    }

    [Message]
    public void OpenFrankensteinEvent()
    {
        if (CanOpenEvent())
            Screens.frankensteinEvent.ShowEvent();
    }

    /// <summary>Opens the crossbow trial, or its only active game.</summary>
    [Message]
    public void OpenCrossBowEvent()
    {
        if (IsInputBlocked || !LiveEvents.isValidMonkeyEventTimeAndDownloadDone())
            return;
        Screens.eventGunTrial.ShowEvent();
        var week = LiveEvents.GetOnly1WeekActive();
        if (week != MiniEventWeek.None)
            Screens.eventGunTrial.MiniGameClick((int)week);
    }

    /// <summary>Opens the item exchange.</summary>
    [Message]
    public void EventIconClick()
    {
        if (IsInputBlocked)
            return;
        eventController.ShowEvent();
        Report("EventIcon");
    }

    /// <summary>Returns whether the event can be opened. If not, shows that it has ended or is still loading.</summary>
    static bool CanOpenEvent()
    {
        if (IsInputBlocked)
            return false;
        bool canOpen = Server.isSpecEventValid && LiveEvents.isValidEventTimeAndDownloadDone();
        if (!canOpen)
            QMessageBox.instance.ShowNotice(QUtil.GetString(LiveEvents.isValidEventTime() ? TextId.EventIsNotDownloaded : TextId.NoEvent));
        return canOpen;
    }
}
