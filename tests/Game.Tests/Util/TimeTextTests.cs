using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Util;

public class TimeTextTests : IsolatedTest
{
    [Theory]
    [InlineData(0, "00 : 00 : 00", "00 : 00 : 00", "00 : 00 : 00 : 00")]
    [InlineData(-5, "00 : 00 : 00", "00 : 00 : 00", "00 : 00 : 00 : 00")]
    [InlineData(3599, "59 : 59", "00 : 59 : 59", "00 : 00 : 59 : 59")]
    [InlineData(3600, "01 : 00 : 00", "01 : 00 : 00", "00 : 01 : 00 : 00")]
    [InlineData(86399, "23 : 59 : 59", "23 : 59 : 59", "00 : 23 : 59 : 59")]
    [InlineData(90061, "25 : 01 : 01", "1d 01:01:01", "01 : 01 : 01 : 01")]
    [InlineData(8640000, "2400 : 00 : 00", "100d 00:00:00", "100 : 00 : 00 : 00")]
    public void Seconds_and_ticks_are_formatted_alike(int seconds, string hours, string full, string days)
    {
        new SceneObject("System").AddComponent<QSystem>();
        long ticks = seconds * TimeSpan.TicksPerSecond;
        Assert.Equal((hours, hours), (QUtil.TimeToString(seconds), QUtil.TimeToString(ticks)));
        Assert.Equal((full, full), (QUtil.TimeToStringFull(seconds), QUtil.TimeToStringFull(ticks)));
        Assert.Equal(days, QUtil.TimeToDayString(ticks));
    }

    [Theory]
    [InlineData("2011-01-01T12:00", 0, 1, 720), InlineData("2011-01-02", 1, 2, 1440), InlineData("2012-01-01", 365, 366, 525600)]
    public void Day_and_minute_counts_start_in_2011(string now, int days, int dayNumber, int minutes)
    {
        var time = DateTime.Parse(now, System.Globalization.CultureInfo.InvariantCulture);
        Clock.StartAt(time);
        Assert.Equal(days, QUtil.GetNumberOfDayFromMilestoneFMaster(time));
        Assert.Equal(dayNumber, QUtil.GetNumberOfDayFromMilestone());
        Assert.Equal(minutes, QUtil.GetNumberOfMinutesFromMilestone());
        Assert.Equal(minutes * 60_000L, QUtil.GetNumberOfMiliSecondsFromMilestone());
    }

    [Fact]
    public void Without_a_server_time_there_is_no_day_number() => Assert.Equal(-1, QUtil.GetNumberOfDayFromMilestoneFMaster(default));
}
