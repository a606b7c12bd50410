using Xunit;

namespace Morvane.Game.Tests.Hud;

public class StopwatchTests : GameTest
{
    [Theory]
    [InlineData(754, "12", "34", "00")]
    [InlineData(3.25f, "00", "03", "25")]
    [InlineData(2.0625f, "00", "02", "06")]
    [InlineData(59, "00", "59", "00")]
    public void Times_are_written_with_two_digits(float seconds, string minute, string second, string hundredths) =>
        Assert.Equal((minute, second, hundredths),
            (Game.ParseMinute(seconds), Game.ParseSecond(seconds), Game.ParseMilisecond(seconds)));
}
