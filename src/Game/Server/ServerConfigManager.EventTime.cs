using Morvane.Engine;

namespace QProject;

public sealed partial class ServerConfigManager
{
    /// <summary>Remaining time of an event in ticks, below which it is shown in red: from exactly three days on.</summary>
    const long RedTimeTicks = 259201 * TimeSpan.TicksPerSecond;

    (Label? Label, long Second) shownTime;

    /// <summary>Shows the remaining time of the live event. It may be called in every frame.</summary>
    public void ShowEventTime(Label label)
    {
        long remaining = isSpecEventValid ? endSpecEvent.ToFileTime() - lServerTime : 0;
        if (shownTime == (label, remaining / TimeSpan.TicksPerSecond))
            return;
        shownTime = (label, remaining / TimeSpan.TicksPerSecond);
        label.Color = remaining >= RedTimeTicks ? Palette.Cash : Palette.Blood;
        label.Text = remaining < 0 ? "00 : 00" : QUtil.ParseString(TextId.EventTimeLeft, QUtil.TimeToStringFull(remaining));
    }
}
