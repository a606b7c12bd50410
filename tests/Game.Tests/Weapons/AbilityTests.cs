using QProject;
using Xunit;

namespace Morvane.Game.Tests;

public class AbilityTests : GameTest
{
    [Fact]
    public void Ability_sums_wrap_at_the_width_of_their_columns()
    {
        var total = new SkillSpAbConfig { numChain = 200 };
        Game.AddConfig(total, new SkillSpAbConfig { numChain = 100, HP = 5 });
        Assert.Equal((44, 5), (total.numChain, total.HP));
        Assert.Same(Game.GetTotalIceSkill(), Game.GetTotalSkillByBranch(2));
        Assert.True(Game.GetTotalSkill().HP > 0);
    }
}
