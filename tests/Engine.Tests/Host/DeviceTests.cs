using Xunit;

namespace Morvane.Engine.Tests.Host;

public class DeviceTests
{
    [Theory]
    [InlineData("de-AT", "AT")]
    [InlineData("zh-Hant-TW", "TW")]
    [InlineData("en", "")]
    [InlineData("C", "")]
    [InlineData("", "")]
    public void The_region_is_read_from_the_culture_name(string culture, string region) => Assert.Equal(region, Device.GetRegion(culture));
}
