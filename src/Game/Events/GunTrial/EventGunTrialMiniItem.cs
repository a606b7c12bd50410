using Morvane.Engine;

namespace QProject;

/// <summary>A mini game in the list of the crossbow trial. It is visible during its week.</summary>
public sealed class EventGunTrialMiniItem : Component
{
    public Sprite eventIcon;
    public Label lbEventTitle, lbEventDes, lbRemainingTime;

    EventGunTrial screen;
    MiniEventWeek eventWeek;
    long shownSecond;

    public void SetUp(MiniEventWeek week, EventGunTrial screen)
    {
        (eventWeek, this.screen, shownSecond) = (week, screen, 0);
        var settings = LiveEvents.GetMiniEventStatus(week) == MiniEventStatus.Active ? LiveEvents.GetMiniEventInfo(week) : null;
        SceneObject.SetActive(settings != null);
        if (settings != null)
            InitInfo(settings);
    }

    void InitInfo(MiniEventInfo settings)
    {
        var gameplay = (MiniEventGameplay)settings.gameplay;
        eventIcon.SpriteName = LiveEvents.GetMiniEventSpriteName(gameplay);
        lbEventTitle.Text = LiveEvents.GetMiniGameName(gameplay);
        lbEventDes.Text = LiveEvents.GetMiniGameDes(gameplay);
    }

    protected override void OnFrame()
    {
        if (eventWeek != MiniEventWeek.None)
            UpdateActiveEvent();
    }

    /// <summary>Shows the remaining time. When it is over, updates the list.</summary>
    void UpdateActiveEvent()
    {
        long now = Server.lServerTime;
        if (now / TimeSpan.TicksPerSecond == shownSecond)
            return;
        shownSecond = now / TimeSpan.TicksPerSecond;
        long remaining = Server.GetMiniGame(eventWeek).timeToEnd.ToFileTime() - now;
        lbRemainingTime.Text = QUtil.ParseString(TextId.EndsIn, QUtil.TimeToStringFull(remaining));
        if (remaining > 0)
            return;
        LiveEvents.ActiveNextMiniEvent();
        screen.UpdateMiniEvent();
    }

    [Message]
    public void OnEnterClick()
    {
        screen.MiniGameClick((int)eventWeek);
        var (name, code, form, week) = EventStatics.PlayedMiniEvent;
        Game.trackingManager.OrNull()?.LogFBLazyEventGotoMiniGame(name, code, form, week);
        Game.deltaDNATrackingManager.OrNull()?.LazyEventGotoMiniGame(name, code, week);
    }
}
