using Morvane.Engine;

namespace QProject;

/// <summary>The tags of the live events at the map's edge, and the ways into their screens.</summary>
public sealed partial class ControlMap2D
{
    /// <summary>Units from one tag to the next.</summary>
    const float TagPitch = 154;

    public SceneObject eventBtn, bossChallengeBtn, eventCrossBowBtn;
    public Label eventCrossBowName;

    /// <summary>The tag of the item exchange.</summary>
    public EventIconOnMapController eventIconOnMapController;

    /// <summary>Seconds until a crossbow trial begins that the server has announced; -1 for none.</summary>
    [Runtime] public long timeToMonkeyEventStart = -1;

    public EventController eventController => Screens.eventController;

    /// <summary>Shows what runs now.</summary>
    public void CheckShowBtnEvent()
    {
        bool isFree = !QTutorialManager.isTutorialPlay;
        bool isOn = isFree && Server.isSpecEventValid && LiveEvents.isValidEventTime();
        // By the machine's clock alone the event is only told of.
        bool isTold = isFree && !Server.isSpecEventValid && LiveEvents.isValidLocalEventTime() && LiveEvents.isValidEventConditionInCDNData();
        bool hasBoss = isOn && EventStatics.EVENT_BOSS_CHALLENGE && LiveEvents.isValidEventConditionInCDNData();
        ParentOf(eventBtn).SetActive(isOn || isTold);
        ParentOf(bossChallengeBtn).SetActive(hasBoss);
        if (isOn || isTold)
            eventBtn.GetComponent<HalloweenEventButton>()!.Offer();

        bool isTrialOn = isFree && LiveEvents.isValidMonkeyEventTime();
        ParentOf(eventCrossBowBtn).SetActive(isTrialOn || (isFree && IsTrialAnnounced));
        if (isTrialOn)
        {
            eventCrossBowName.TextId = TextId.CrossbowTrial;
            eventCrossBowBtn.GetComponent<HalloweenEventButton>()!.Offer();
        }
        LineUpTags();
    }

    /// <summary>Side by side from the right, the offers last: a column of them would cover places of the map.</summary>
    void LineUpTags()
    {
        float x = 0;
        foreach (var tag in (ReadOnlySpan<SceneObject>)[eventBtn, bossChallengeBtn, eventCrossBowBtn, rightButtons.SceneObject])
        {
            if (!ParentOf(tag).ActiveSelf)
                continue;
            tag.Transform.LocalPosition = tag.Transform.LocalPosition with { X = x };
            x -= TagPitch;
        }
    }

    static bool IsTrialAnnounced =>
        !Server.isMonkeyEventValid && Server.eventWillStart != default && Server.eventWillStart.ToFileTime() > Server.lServerTime;

    static SceneObject ParentOf(SceneObject button) => button.Transform.Parent!.SceneObject;

    /// <summary>The tag of the crossbow trial counts down to its beginning, and goes with its last game.</summary>
    void UpdateMoneyEventButtonStatus()
    {
        bool wasOn = Server.isMonkeyEventValid;
        LiveEvents.ActiveNextMiniEvent();
        if (Server.isMonkeyEventValid != wasOn)
            CheckShowBtnEvent();
        if (!IsTrialAnnounced || !ParentOf(eventCrossBowBtn).ActiveSelf)
            return;
        long left = (Server.eventWillStart.ToFileTime() - Server.lServerTime) / TimeSpan.TicksPerSecond;
        if (left == timeToMonkeyEventStart)
            return;
        timeToMonkeyEventStart = left;
        eventCrossBowName.Text = QUtil.ParseString(TextId.StartsIn, QUtil.TimeToString((int)left));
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

    /// <summary>When one game only is open, it opens at once.</summary>
    [Message]
    public void OpenCrossBowEvent()
    {
        if (IsGuarded || !LiveEvents.isValidMonkeyEventTimeAndDownloadDone())
            return;
        Screens.eventGunTrial.ShowEvent();
        if (LiveEvents.GetOnly1WeekActive() is var week && week != MiniEventWeek.None)
            Screens.eventGunTrial.MiniGameClick((int)week);
    }

    /// <summary>The item exchange.</summary>
    [Message]
    public void EventIconClick()
    {
        if (IsGuarded)
            return;
        eventController.ShowEvent();
        Report("EventIcon");
    }

    /// <summary>Tells the player when the event is over, or not there yet.</summary>
    static bool CanOpenEvent()
    {
        if (IsGuarded)
            return false;
        bool canOpen = Server.isSpecEventValid && LiveEvents.isValidEventTimeAndDownloadDone();
        if (!canOpen)
            QMessageBox.instance.Tell(QUtil.GetString(LiveEvents.isValidEventTime() ? TextId.EventIsArriving : TextId.NoEvent));
        return canOpen;
    }
}
