using Xunit;

namespace Morvane.Game.Tests.Core;

public class AnalyticsSwitchTests : GameTest
{
    [Theory]
    [InlineData("US,VN;enable", "US VN", true)]
    [InlineData("US;off", "US", false)]
    [InlineData("US,VN", "", false)]
    [InlineData("US;enable;now", "", false)]
    public void The_setting_of_the_server_contains_countries_and_a_switch(string line, string countries, bool enabled)
    {
        Game.ReadAnalyticsSwitch(line);
        Assert.Equal((countries, enabled), (string.Join(' ', Game.deltaDNATrackingCountries), Game.enableDNALogTrackingCtrl));
    }
}
