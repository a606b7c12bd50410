using QProject;
using Xunit;

namespace Morvane.Game.Tests;

public class BoostTests : GameTest
{
    int GetCount(BoostItems boost) => Record.inventoryBoostItem[(int)boost];

    [Fact]
    public void Only_eight_boosts_grenades_and_aid_kits_have_shop_ids()
    {
        Game.AddBoostItems(13, 2, invi: true);
        Game.AddBoostItems(20, 3, invi: true);
        Game.AddBoostItems(21, 1, invi: true);
        foreach (int invalidId in new[] { 9, 18, 19, 22 })
            Game.AddBoostItems(invalidId, 1, invi: false);
        Assert.Equal((2, 7, 5, 2),
            (GetCount(BoostItems.IncreaseFireSpeed30), Game.grenadesCount, Game.aidKitCount, Record.inventoryBoostItem.Values.Sum()));
        Assert.Equal(("NeverRepair", "BoostIdUndefined", "BoostTypeUndefined"),
            (Game.GetBoostNameById(17), Game.GetBoostNameById(18), Game.GetBoostName(8)));
    }

    [Fact]
    public void Only_boosts_that_do_something_are_sold() => Assert.Equal(
        Enumerable.Range(0, (int)BoostItems.Count).Select(static boost => (BoostItems)boost).Where(static boost => boost.IsSold()),
        ConfigManager.instance.configSupportBoostPackItem.records.Select(static item => QSystem.ParseBoost(item.item)));

    [Fact]
    public void A_boost_that_is_owned_for_good_is_not_used_up()
    {
        Game.AddBoostItemTrial(BoostItems.DoubleGold, 2);
        Game.AddBoostItemTrial(BoostItems.DoubleXP, 2);
        Assert.True(Game.CheckHaveBoostItems(BoostItems.DoubleGold) && !Game.CheckHaveBoostItems(BoostItems.DoubleXP));
        Assert.True(Game.SubBoostItems(BoostItems.DoubleGold, 1));
        Assert.Equal(BoostItems.DoubleGold, Assert.Single(Game.boostUsedInBattle));
        Assert.Equal(1, Game.GetTimeOfTrialBoost(BoostItems.DoubleGold));
        Assert.False(Game.SubBoostItems(BoostItems.DoubleGold, 2) || Game.SubBoostItems(BoostItems.DoubleXP, 1));

        Game.AddBoostItems(BoostItems.DoubleGold, 1, invi: true);
        Game.AddBoostItems(BoostItems.IncreaseDamage50, 1, invi: true);
        Assert.Equal(0, Game.GetTimeOfTrialBoost(BoostItems.DoubleGold));
        Assert.True(Game.SubBoostItems(BoostItems.DoubleGold, 1) && Game.SubBoostItems(BoostItems.IncreaseDamage50, 1));
        Assert.Equal((1, 0), (GetCount(BoostItems.DoubleGold), GetCount(BoostItems.IncreaseDamage50)));
    }

    [Fact]
    public void Buying_a_trial_boost_makes_it_permanent()
    {
        Game.AddBoostItemTrial(BoostItems.NeverReload, 1, 0, 30, eBoostTrialReason.BoostTrial);
        Game.AddBoostItemTrial(BoostItems.NeverReload, 9, 0, 0, eBoostTrialReason.EndlessReward);
        Assert.Equal((1, 2), (GetCount(BoostItems.NeverReload), Record.inventoryBoostItemTrialReason[1]));

        Game.AddBoostItems(BoostItems.NeverReload, 1, invi: false);

        Game.SaveGame();
        RestartGame();
        Assert.Equal(1, GetCount(BoostItems.NeverReload));
        Assert.Empty(Record.inventoryBoostItemTrialTime);
        Assert.Empty(Record.inventoryBoostItemTrialReason);
    }

    [Fact]
    public void The_end_of_a_trial_removes_the_boost()
    {
        Game.AddBoostItemTrial(BoostItems.NeverRepair, 0, 1, 0, eBoostTrialReason.EndlessReward);
        Game.EndBoostItemTrial(BoostItems.NeverRepair, "Test");
        Assert.False(Game.CheckHaveBoostItems(BoostItems.NeverRepair));
        Assert.Empty(Record.inventoryBoostItemTrialTime);
    }
}
