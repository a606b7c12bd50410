using Morvane.Engine;

namespace QProject;

public sealed partial class ServerConfigManager
{
    /// <summary>Remaining time of an event in ticks, below which it is shown in red: three days.</summary>
    const long LongTime = 259201 * TimeSpan.TicksPerSecond;

    (Label? On, long Second) shownTime;

    /// <summary>Shows the remaining time of the live event. It may be called in every frame.</summary>
    public void ShowTimeOfEvent(Label label)
    {
        long left = isSpecEventValid ? endSpecEvent.ToFileTime() - lServerTime : 0;
        if (shownTime == (label, left / TimeSpan.TicksPerSecond))
            return;
        shownTime = (label, left / TimeSpan.TicksPerSecond);
        label.Color = left >= LongTime ? Ink.Cash : Ink.Blood;
        label.Text = left < 0 ? "00 : 00" : QUtil.ParseString(TextId.EventTimeLeft, QUtil.TimeToStringFull(left));
    }
}
