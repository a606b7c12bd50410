using Xunit;

namespace Morvane.Engine.Tests.Host;

public class DeviceTests : EngineTest
{
    /// <summary>The system would start a program for other addresses.</summary>
    [Fact]
    public void Only_web_addresses_are_opened() => Assert.False(Device.OpenLink("file:///bin/sh"));

    [Theory]
    [InlineData("de-AT", "AT")]
    [InlineData("zh-Hant-TW", "TW")]
    [InlineData("en", "")]
    [InlineData("C", "")]
    [InlineData("", "")]
    public void The_region_is_read_from_the_culture_name(string culture, string region) => Assert.Equal(region, Device.GetRegion(culture));
}
