using QProject;
using Xunit;

namespace Morvane.Game.Tests;

public class AbilityTests : GameRun
{
    [Fact]
    public void Sums_keep_the_width_of_their_columns()
    {
        var total = new SkillSpAbConfig { numChain = 200 };
        Game.AddConfig(total, new SkillSpAbConfig { numChain = 100, HP = 5 });
        Assert.Equal((44, 5), (total.numChain, total.HP));
        Assert.Same(Game.GetTotalIceSkill(), Game.GetTotalSkillByBranch(2));
        Assert.True(Game.GetTotalSkill().HP > 0);
    }

    [Fact]
    public void The_slider_covers_the_range_of_the_sensitivity()
    {
        Game.SetSensitivity(0.5f);
        Assert.Equal(1.55f, Game.GetSensitivity(), 0.001f);
        Game.SetDataSensitivity(1);
        Assert.Equal(0.9f / 2.9f, Game.GetValueSliderSen(), 0.001f);
    }

    [Theory]
    [InlineData(754, "12", "34", "00")]
    [InlineData(3.25f, "00", "03", "25")]
    [InlineData(2.0625f, "00", "02", "06")]
    [InlineData(59, "00", "59", "00")]
    public void Times_are_written_with_two_digits(float seconds, string minute, string second, string hundredths) =>
        Assert.Equal((minute, second, hundredths),
            (Game.ParseMinute(seconds), Game.ParseSecond(seconds), Game.ParseMilisecond(seconds)));
}
