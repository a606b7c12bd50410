using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>The tags of the live events at the map's edge, and the ways into their screens.</summary>
public sealed partial class ControlMap2D
{
    // How high the offers begin, and the gun trial above them: the more events stand there, the lower.
    const int OffersAlone = 200, OffersBelowEvent = 90, OffersBelowBoss = 27;
    const int TrialAlone = 210, TrialBelowEvent = 110, TrialBelowBoss = 30, TrialHeight = 80;

    const int TrialName = 100127, TrialBegins = 5584;

    public SceneObject eventBtn, bossChallengeBtn, eventCrossBowBtn;
    public Label eventCrossBowName;

    /// <summary>Seconds until a gun trial begins that the server has announced; -1 for none.</summary>
    [Runtime] public long timeToMonkeyEventStart = -1;

    static LazyEventController Events => Game.lazyEventController!;

    /// <summary>Shows what runs now, and closes the gaps between.</summary>
    public void CheckShowBtnEvent()
    {
        bool isFree = !QTutorialManager.isTutorialPlay;
        bool isOn = isFree && Server.isSpecEventValid && Events.isValidEventTime();
        // By the machine's clock alone the event is only told of.
        bool isTold = isFree && !Server.isSpecEventValid && Events.isValidLocalEventTime() && Events.isValidEventConditionInCDNData();
        bool hasBoss = isOn && EventStatics.EVENT_BOSS_CHALLENGE && Events.isValidEventConditionInCDNData();
        ParentOf(eventBtn).SetActive(isOn || isTold);
        ParentOf(bossChallengeBtn).SetActive(hasBoss);
        if (isOn || isTold)
            eventBtn.GetComponent<HalloweenEventButton>()!.Offer();

        var (offers, trial) = hasBoss ? (OffersBelowBoss, TrialBelowBoss)
            : isOn || isTold ? (OffersBelowEvent, TrialBelowEvent)
            : (OffersAlone, TrialAlone);
        bool isTrialOn = isFree && Events.isValidMonkeyEventTime();
        ParentOf(eventCrossBowBtn).SetActive(isTrialOn || (isFree && IsTrialAnnounced));
        if (ParentOf(eventCrossBowBtn).ActiveSelf)
        {
            eventCrossBowBtn.Transform.LocalPosition = eventCrossBowBtn.Transform.LocalPosition with { Y = trial };
            offers = trial - TrialHeight;
        }
        if (isTrialOn)
        {
            eventCrossBowName.TextId = TrialName;
            eventCrossBowBtn.GetComponent<HalloweenEventButton>()!.Offer();
        }
        rightButtons.Transform.LocalPosition = rightButtons.Transform.LocalPosition with { Y = offers };
        rightButtons.Reposition();
    }

    static bool IsTrialAnnounced =>
        !Server.isMonkeyEventValid && Server.eventWillStart != default && Server.eventWillStart.ToFileTime() > Server.lServerTime;

    static ServerConfigManager Server => ServerConfigManager.instance;

    static SceneObject ParentOf(SceneObject button) => button.Transform.Parent!.SceneObject;

    /// <summary>Counts down to a gun trial that has not begun.</summary>
    void UpdateMoneyEventButtonStatus()
    {
        if (Server.isMonkeyEventValid || !ParentOf(eventCrossBowBtn).ActiveSelf)
            return;
        long left = (Server.eventWillStart.ToFileTime() - Server.lServerTime) / TimeSpan.TicksPerSecond;
        if (left == timeToMonkeyEventStart)
            return;
        timeToMonkeyEventStart = left;
        eventCrossBowName.Text = QUtil.ParseString(TrialBegins, QUtil.TimeToString((int)left));
    }

    [Message]
    public void OpenHalloweenEvent()
    {
        if (!CanOpenEvent() || EventStatics.Form is not (1 or 2))
            return;
        Game.subMapState = SubMapState.MAP_STATE_EVENT;
        if (EventStatics.Form == 1)
            GuiManager.instance.halloweenEvent.ShowEvent();
        else
            GuiManager.instance.stpatrickEvent.ShowEvent();
    }

    [Message]
    public void OpenFrankensteinEvent()
    {
        if (CanOpenEvent())
            GuiManager.instance.frankensteinEvent.ShowEvent();
    }

    /// <summary>When one game only is open, it opens at once.</summary>
    [Message]
    public void OpenCrossBowEvent()
    {
        if (IsGuarded || !Events.isValidMonkeyEventTimeAndDownloadDone())
            return;
        GuiManager.instance.eventGunTrial.ShowEvent();
        if (Events.GetOnly1WeekActive() is var week && week != MiniEventWeek.None)
            GuiManager.instance.eventGunTrial.MiniGameClick((int)week);
    }

    /// <summary>The item exchange.</summary>
    [Message]
    public void EventIconClick()
    {
        if (!IsGuarded)
            GuiManager.instance.eventController.ShowEvent();
    }

    /// <summary>Tells the player when the event is over, or not there yet.</summary>
    static bool CanOpenEvent()
    {
        if (IsGuarded)
            return false;
        bool canOpen = Server.isSpecEventValid && Events.isValidEventTimeAndDownloadDone();
        if (!canOpen)
            QMessageBox.instance.Show(QMessageType.OKBtnOnly, QUtil.GetString(5178), QUtil.GetString(Events.isValidEventTime() ? 5302 : 5303),
                QMessageBox.instance.Hide, null);
        return canOpen;
    }
}
