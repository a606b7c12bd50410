using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Rewards;

/// <summary>All rewards are paid by the same code, and are saved even if the game is killed.</summary>
public class RewardTests : GameTest
{
    const int Mp5 = 1, Magnum = 3, P90 = 4, FlameThrower = 5, Ak47 = 10;

    static readonly Reward[] allRewards =
    [
        new(RewardKind.Cash, 500), new(RewardKind.Gold, 7), new(RewardKind.Skulls, 1), new(RewardKind.Grenades, 3), new(RewardKind.AidKits, 2),
        new(RewardKind.Boost, (int)BoostItems.IncreaseDamage50, 4), new(RewardKind.LentBoost, (int)BoostItems.NeverReload, 2),
        new(RewardKind.Bullets, Mp5, 30), new(RewardKind.Gun, Magnum, 1), Reward.OfSkin(RewardKind.GunWithSkin, P90, 1),
        Reward.OfSkin(RewardKind.Skin, FlameThrower, 2), Reward.OfSkin(RewardKind.SkinPieces, Magnum, 1, 2), new(RewardKind.Glove, 2, 1),
        new(RewardKind.EventTokens, 11), new(RewardKind.BossScore, 9), new(RewardKind.TrialTokens, 1, 5), new(RewardKind.TrialTickets, 1, 6),
        new(RewardKind.StockedGun, Ak47, 1000),
    ];

    string DescribeBalance() => string.Join(' ',
        Game.gameMoney, Game.payMoney, Game.currSkull, Game.grenadesCount, Game.aidKitCount,
        Game.GetRemainBoostItemValue(BoostItems.IncreaseDamage50), Game.GetTimeOfTrialBoost(BoostItems.NeverReload),
        Record.ammoInventory[Mp5], Game.CheckHaveGun(Magnum), Game.CheckHaveGun(P90), Game.CheckHaveGun(Ak47),
        GetSkinPieces(Magnum, 1), GetSkinPieces(P90, 1), GetSkinPieces(FlameThrower, 2), Record.listHandSkin!.Contains(2),
        Game.lazyEventTokens, Record.lazyEventFrankensteinScore, Record.crossbowminieventdata[0].token, Record.crossbowminieventdata[0].ticket);

    int GetSkinPieces(int gun, int skin) => Game.GetCurrentSkinPiece(ConfigManager.instance.configItem.GetConfigByID(gun)!.picName, skin);

    void StartMiniEvent()
    {
        EventStatics.miniEventInfos = [new MiniEventInfo(1, 0, 0, 0, 0, 0, 0)];
        if (Record.crossbowminieventdata.Count == 0)
            Record.crossbowminieventdata = [new MiniEventStoreData()];
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Every_kind_of_reward_is_paid_exactly_once_if_the_game_is_killed(bool isPending)
    {
        Assert.Equal(Enum.GetValues<RewardKind>(), allRewards.Select(static reward => reward.Kind));
        StartMiniEvent();
        string before = DescribeBalance();
        if (isPending)
            Game.SavePendingReward("test", allRewards);
        else
            Game.Grant(allRewards, "test");
        Game.SaveGame();                            // as at the end of a frame
        string afterGranting = DescribeBalance();
        Assert.Equal(isPending, before == afterGranting);

        RestartGame();
        StartMiniEvent();
        Game.PayPendingRewards();
        string after = DescribeBalance();
        Assert.Equal(isPending, afterGranting != after);
        Assert.DoesNotContain("False", after, StringComparison.Ordinal);

        RestartGame();
        StartMiniEvent();
        Game.PayPendingRewards();
        Assert.Equal(after, DescribeBalance());
        AssertNoFaults(Log.Errors);
    }

    /// <summary>The price of a spin is taken after its draw, and the skulls of a rank after its rewards.</summary>
    [Theory]
    [InlineData(GameState.GAME_STATE_MAP), InlineData(GameState.GAME_STATE_LOADING_MAP)]
    public void No_save_contains_a_reward_without_its_price(GameState state)
    {
        Game.SaveGameLocal();
        byte[] before = File.ReadAllBytes(SaveFile);
        Game.gameCurState = state;
        Game.SavePendingReward("test", allRewards);
        Game.PayPendingReward("test");
        Assert.Equal(before, File.ReadAllBytes(SaveFile));
        Assert.True(Game.isGameResourceChanged);
    }

    [Fact]
    public void An_unknown_reward_code_gives_nothing_and_is_logged_with_its_row()
    {
        Assert.Null(RewardCodes.FromShop(99, 1, "ConfigQuest", 12));
        Assert.Contains(Log.Errors, static error => error.Contains("ConfigQuest, row 12", StringComparison.Ordinal));
    }
}
