using Xunit;

namespace Morvane.Engine.Tests.Host;

/// <summary>Tests runs whose calendar starts on another day.</summary>
public class CalendarTests : Fresh
{
    [Theory]
    [InlineData("2026-03-05", "2026-03-05 12:00:00")]
    [InlineData("2026-03-05T23:59", "2026-03-05 23:59:00")]
    public void The_calendar_begins_on_the_day_that_was_asked_for(string asked, string expected)
    {
        var options = HostOptions.Take(new Arguments(["--date", asked]));
        var first = default(DateTime);
        new HeadlessHost(options with { Frames = 1 }).Run(() => first = Clock.LocalNow);
        Assert.Equal(DateTime.Parse(expected, System.Globalization.CultureInfo.InvariantCulture), first);
    }

    [Fact]
    public void It_goes_on_with_the_machines_clock_while_somebody_plays()
    {
        PerRun.StartNew();
        Clock.ShiftCalendar(new DateTime(2030, 1, 1, 12, 0, 0));
        Assert.InRange(Clock.LocalNow, new DateTime(2030, 1, 1, 12, 0, 0), new DateTime(2030, 1, 1, 12, 1, 0));
    }

    [Theory]
    [InlineData("5.3.2026")]
    [InlineData("2026-13-01")]
    public void No_day_is_guessed(string asked) =>
        Assert.Throws<ArgumentException>(() => HostOptions.Take(new Arguments(["--date", asked])));
}
