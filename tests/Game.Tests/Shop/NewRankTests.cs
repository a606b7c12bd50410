using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Shop;

/// <summary>Tests that the pop-up of a new rank pays the amount in the table once.</summary>
public class NewRankTests : PlayTest
{
    const string PopUp = "3UnlockItemUI(Clone)/Go/All/";
    const int Magnum = 3;

    static int Cash => Game.userData.gameMoney;

    static int GetReward(int rank) => ConfigManager.instance.configLevelUp.GetConfigByLevel(rank)!.gameMoney;

    static Func<bool> Reach(int rank) => () =>
    {
        Game.level = rank;
        return true;
    };

    [Fact]
    public void The_rank_pop_up_pays_when_shown_and_leads_to_the_unlocked_gun()
    {
        int before = 0;
        PlayOnMap(1500,
            () => { before = Cash; return true; },
            Reach(7),
            () => Click(PopUp + "Blocks/Gun/Shop"),
            DoNothing);
        Assert.Equal(before + GetReward(7), Cash);
        Assert.Equal(Magnum, GuiManager.instance.controlShop.ctrInfoItemShop.itemConfig!.idItem);
        AssertNoFaults(Log.Errors);
    }

    [Fact]
    public void A_second_rank_before_the_first_was_closed_pays_nothing()
    {
        int before = 0;
        PlayOnMap(1500,
            () => { before = Cash; return true; },
            Reach(6),
            () => SceneObject.Find(PopUp + "Continue") != null,
            Reach(7),
            () => SceneObject.Find(PopUp + "Blocks/Sheet/Rank")!.GetComponent<Label>()!.Text == "RANK 7",
            () => Click(PopUp + "Continue"),
            Reach(8),
            () => Click(PopUp + "Continue"));
        Assert.Equal(before + GetReward(6) + GetReward(8), Cash);
    }

    [Fact]
    public void Quitting_before_the_rank_pop_up_still_pays()
    {
        int before = 0;
        PlayOnMap(1500, () => { before = Cash; return true; }, Reach(6));
        Assert.Equal(before + GetReward(6), Cash);
    }
}
