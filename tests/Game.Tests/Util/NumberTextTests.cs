using System.Numerics;
using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Util;

public class NumberTextTests : IsolatedTest
{
    [Theory]
    [InlineData(0, "0", "0"), InlineData(999, "999", "999"), InlineData(1000, "1,000", "1.0 k"), InlineData(1999, "1,999", "1.9 k")]
    [InlineData(10000, "10,000", "10 k"), InlineData(1234567, "1,234,567", "1,234 k"), InlineData(-123, "-123", "-123")]
    public void Numbers_are_grouped_and_damage_is_abbreviated(int number, string grouped, string damage) =>
        Assert.Equal((grouped, damage), (QUtil.GetStringFormatNum(number), QUtil.GetStringDamage(number)));

    [Theory]
    [InlineData("en"), InlineData("de"), InlineData("fr")]
    public void Unaffordable_prices_are_detected_in_every_language(string language)
    {
        (Language.Code, Prices.Balance) = (language, static _ => 12000);
        Assert.False(Prices.IsTooHigh("cash", QUtil.GetStringFormatNum(12000)));
        Assert.True(Prices.IsTooHigh("cash", QUtil.GetStringFormatNum(12001)));
    }

    [Theory]
    [InlineData("#FF8000"), InlineData("0xFF8000"), InlineData("12FF8000")]
    public void Colours_are_read_with_and_without_a_sign(string hex) => Assert.Equal(Color.Parse("FF8000"), QUtil.HexToColor(hex));

    [Theory]
    [InlineData(0, 0), InlineData(0.0045f, 1), InlineData(-0.0045f, -2), InlineData(0.5f, 180)]
    public void Positions_are_rounded_left_and_down_to_whole_pixels(float metres, int pixels)
    {
        float rounded = pixels * 2f / 720;
        Assert.Equal(new Vector3(rounded, rounded, 3), QUtil.GetPosPixelPerfect(new Vector3(metres, metres, 3)), (a, b) => Vector3.Distance(a, b) < 1e-4f);
    }
}
