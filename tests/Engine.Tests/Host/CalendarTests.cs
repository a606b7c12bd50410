using Xunit;

namespace Morvane.Engine.Tests.Host;

/// <summary>Tests runs whose calendar starts on another day.</summary>
public class CalendarTests : EngineTest
{
    [Theory]
    [InlineData("2026-03-05", "2026-03-05 12:00:00")]
    [InlineData("2026-03-05T23:59", "2026-03-05 23:59:00")]
    public void The_calendar_starts_on_the_requested_day(string date, string expected)
    {
        var options = HostOptions.Parse(new Arguments(["--date", date]));
        var first = default(DateTime);
        new HeadlessHost(options with { Frames = 1 }).Run(() => first = Clock.LocalNow);
        Assert.Equal(DateTime.Parse(expected, System.Globalization.CultureInfo.InvariantCulture), first);
    }

    [Fact]
    public void A_shifted_calendar_advances_with_the_system_clock()
    {
        PerRun.StartNew();
        Clock.ShiftCalendar(new DateTime(2030, 1, 1, 12, 0, 0));
        Assert.InRange(Clock.LocalNow, new DateTime(2030, 1, 1, 12, 0, 0), new DateTime(2030, 1, 1, 12, 1, 0));
    }

    [Theory]
    [InlineData("5.3.2026")]
    [InlineData("2026-13-01")]
    public void Dates_in_other_formats_are_rejected(string date) =>
        Assert.Throws<ArgumentException>(() => HostOptions.Parse(new Arguments(["--date", date])));
}
