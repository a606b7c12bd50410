using System.Globalization;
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
        Assert.Equal(DateTime.Parse(expected, CultureInfo.InvariantCulture), first);
    }

    [Fact]
    public void A_shifted_calendar_advances_with_the_system_clock()
    {
        PerRun.StartNew();
        Clock.ShiftCalendar(new DateTime(2030, 1, 1, 12, 0, 0));
        Assert.InRange(Clock.LocalNow, new DateTime(2030, 1, 1, 12, 0, 0), new DateTime(2030, 1, 1, 12, 1, 0));
    }

    /// <summary>New Zealand has summer time on only one of these days, so today's offset from UTC is wrong for the other.</summary>
    [Theory]
    [InlineData("2026-01-10", true), InlineData("2026-07-10", true), InlineData("2026-01-10", false), InlineData("2026-07-10", false)]
    public void Local_time_and_UTC_are_the_same_moment(string day, bool isFixed)
    {
        string? zone = Environment.GetEnvironmentVariable("TZ");
        SetTimeZone("Pacific/Auckland");            // Windows keeps its own
        try
        {
            PerRun.StartNew();
            var date = DateTime.Parse(day, CultureInfo.InvariantCulture);
            if (isFixed)
                Clock.StartAt(date);
            else
                Clock.ShiftCalendar(date);
            Assert.Equal(date, Clock.LocalNow, TimeSpan.FromMinutes(1));
            Assert.Equal(TimeZoneInfo.ConvertTimeToUtc(date), Clock.UtcNow, TimeSpan.FromMinutes(1));
        }
        finally
        {
            SetTimeZone(zone);
        }

        static void SetTimeZone(string? name)
        {
            Environment.SetEnvironmentVariable("TZ", name);
            TimeZoneInfo.ClearCachedData();
        }
    }

    [Theory]
    [InlineData("5.3.2026")]
    [InlineData("2026-13-01")]
    public void Dates_in_other_formats_are_rejected(string date) =>
        Assert.Throws<ArgumentException>(() => HostOptions.Parse(new Arguments(["--date", date])));
}
