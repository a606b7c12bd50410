using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Shop;

/// <summary>Tests the crates that open after some time.</summary>
public class LootBoxTests : GameTest
{
    [Theory]
    [InlineData(LootBoxStatus.Waiting, 25 * 60, 3)]
    [InlineData(LootBoxStatus.Waiting, 90, 1)]
    [InlineData(LootBoxStatus.Waiting, 59, 0)]
    [InlineData(LootBoxStatus.Locked, 0, 15)]
    [InlineData(LootBoxStatus.Open, 0, 0)]
    public void The_remaining_time_can_be_skipped_for_gold(LootBoxStatus status, int seconds, int price) =>
        Assert.Equal(price, LootBoxManager.GetGoldForceOpenBox(new LootBox(LootBoxType.Silver, Clock.LocalNow.AddSeconds(seconds).Ticks, status)));

    [Fact]
    public void Drawn_pieces_are_spread_over_all_skins()
    {
        Record.level = 30;
        var row = LootBoxManager.GetLootBoxByType(LootBoxType.Platinum)!;
        for (int i = 0; i < 500; i++)
        {
            var pieces = LootBoxManager.GetRewards(LootBoxType.Platinum).FindAll(static reward => reward.Kind == RewardKind.SkinPieces);
            Assert.Equal(row.NumofTypeSkinPart, pieces.Select(static reward => reward.Id).Distinct().Count());
            Assert.All(pieces, static reward => Assert.True(reward.Amount > 0));
            Assert.InRange(pieces.Sum(static reward => reward.Amount), row.MinNumofSkinPart, row.MaxNumofSkinPart);
        }
    }
}
