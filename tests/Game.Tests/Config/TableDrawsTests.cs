using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Config;

/// <summary>Tests the random draws of tables, with given random numbers.</summary>
public class TableDrawsTests : IsolatedTest
{
    readonly QSystem system;

    public TableDrawsTests() => system = new SceneObject("System").AddComponent<QSystem>();

    static ConfigManager Tables => ConfigManager.instance;

    [Theory]
    [InlineData(0.29, 1)]
    [InlineData(0.30, 2)]
    [InlineData(0.99, 3)]
    public void Gifts_are_drawn_by_weight(double draw, int id)
    {
        var gifts = new ConfigGiftReward();
        gifts.LoadFromString("ID\tType\tvalue\tpercent\n1\t0\t5\t30\n2\t1\t5\t30\n3\t2\t5\t40\n");
        QSystem.random.QueueValues(draw);
        Assert.Equal(id, gifts.GetRadomReward()!.ID);
    }

    [Fact]
    public void A_probability_above_100_percent_gives_several_gifts()
    {
        RandomSource.Engine.QueueValues(0.5, 0.5, 0.6);
        Assert.Equal(2, Tables.configGiftReward.GetRadomZombieGiftReward(250).Count);
        Assert.Empty(Tables.configGiftReward.GetRadomZombieGiftReward(0));
    }

    [Theory]
    [InlineData(7, new[] { 7 })]
    [InlineData(25, new[] { 5, 2, 2, 2, 2, 2, 2, 2, 2, 2, 2 })]
    public void The_tokens_of_a_boss_are_handed_out_in_full(int tokens, int[] gifts)
    {
        EventStatics.KILL_BOSS_TOKEN = tokens;
        Assert.Equal(gifts, Tables.configGiftReward.GetEventRewardBossClover().Select(gift => (int)gift.value));
    }

    [Fact]
    public void Tanks_use_every_position_before_repeating_one()
    {
        var positions = Tables.configEnvironmentPosition.GetConfigByIDScene(6)!;
        var drawn = positions.Select(_ => Tables.configEnvironmentPosition.GetRadomPosition(6)!).ToList();
        Assert.Equal(positions.Select(position => position.ID).Order(), drawn.Select(position => position.ID).Order());
        Assert.NotNull(Tables.configEnvironmentPosition.GetRadomPosition(6));
        Assert.Null(Tables.configEnvironmentPosition.GetRadomPosition(99));
    }

    [Fact]
    public void Each_loading_tip_is_shown_once_except_that_of_the_camera_mode()
    {
        foreach (var tip in Tables.configLoadingTip.Where(tip => tip.Percent > 0))
            Assert.Same(tip, Tables.configLoadingTip.GetRecord());
        Assert.NotNull(Tables.configLoadingTip.GetRecord());
        system.missiontype = MissionType.AR;
        Assert.Equal(16, Tables.configLoadingTip.GetRecord()!.ID);
    }

    [Fact]
    public void A_bullseye_ring_drops_each_type_of_item_once()
    {
        var rings = new CrossbowBullseyeRewardInfo();
        rings.LoadFromString("ColorId\tColor\tType\tRate\tAmount\n0\tYellow\tMONEY&GOLD&MONEY\t100&100&100\t10&1&15\n"
            + "1\tRed\tMONEY|GOLD\t20|20\t100|5\n2\tBlue\tMONEY&GOLD\t100\t10&1\n");
        Assert.Equal([new("GOLD", 1), new("MONEY", 25)], rings.GetItemsById(0));
        RandomSource.Engine.QueueValues(0.25, 0.9);
        Assert.Equal([new("GOLD", 5)], rings.GetItemsById(1));
        Assert.Equal([new("MONEY", 100)], rings.GetItemsById(1));
        Assert.Empty(rings.GetItemsById(2));
        Assert.Empty(rings.GetItemsById(9));
    }

    [Fact]
    public void A_surprise_box_falls_back_to_the_last_defined_opening()
    {
        var rewards = new ConfigForm3GachaReward();
        rewards.LoadFromString("id\tboxid\topentype\topentime\trewardid\tmin\tmax\trate\n"
            + "1\t1\t1\t1\t400\t5\t10\t100\n2\t1\t1\t2\t400\t3\t8\t100\n3\t1\t1\t1\t0\t1\t2\t50\n4\t1\t2\t9\t0\t1\t2\t50\n");
        Assert.Equal([2, 3], rewards.GetRewardList(1, 1, 2).Select(reward => reward.id));
        Assert.Equal([2, 3], rewards.GetRewardList(1, 1, 7).Select(reward => reward.id));
        rewards.GetMinMaxPartReward(1, out int min, out int max);
        Assert.Equal((3, 10), (min, max));
    }
}
