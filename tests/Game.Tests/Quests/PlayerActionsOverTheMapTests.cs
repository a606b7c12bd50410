using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Quests;

/// <summary>Tests the actions that are counted in the windows over the map.</summary>
public class PlayerActionsOverTheMapTests : PlayedGame
{
    const int FramesADeed = 240, Doorbell = 9, LastWord = 2;

    static ControlInfoItemShop ShopOf(int gun)
    {
        GuiManager.instance.controlShop.ShowShop(gun);
        return GuiManager.instance.controlShop.ctrInfoItemShop;
    }

    static readonly (string Deed, Action Do, string Counts)[] deeds =
    [
        ("buy a gun", () => ShopOf(Doorbell).BuyThisItem(), "GunAcquired |  | "),
        ("improve a gun", () => ShopOf(LastWord).UpgradeThisItem(), " | UpgradeGun | UpgradeGun_02_ToLevel"),
        ("buy bullets", () => ShopOf(LastWord).BuySomeBullet(), "AmmoGun | BuyBulletInShop | "),
        ("spin the gift machine", () =>
        {
            GuiManager.FindMap()!.OpenCasino();
            SceneObject.FindFirst<ControlTimingGift>()!.SetSpin(0, freeSpin: true);
        }, "Draw LuckyDraw GameMoney | PlayCasino | "),
        ("rise in rank", () => Game.level++, "GameMoney | MakeGold UpRank | UnlockBoost UnlockGun ReachRank"),
        ("claim a quest", () =>
        {
            Game.userData.questMissionData = new() { [1] = QuestData.createQuestData(1, 9, 1, 1, 0, -1, 0, false, 0) };
            GuiManager.instance.guiQuest.ShowQuest();
        }, " | CompleteAnyMission | "),
    ];

    internal static IEnumerable<string> Counts => deeds.Select(static deed => deed.Counts);

    [Fact]
    public void Each_action_on_the_map_counts_for_all_matching_quests_and_no_others()
    {
        var (steps, counted) = (new List<Func<bool>>(), new List<string>());
        foreach (var (name, deed, _) in deeds)
        {
            int begin = 0;
            steps.Add(() =>
            {
                Game.userData.inventory.Remove(Doorbell);
                Game.gameMoney = Game.payMoney = 100_000;
                Ledger.Open();
                deed();
                begin = Clock.Frame;
                return true;
            });
            steps.Add(() => Click("220QMessageBox(Clone)/Main/Box/YesNo/Yes") || Clock.Frame > begin + FramesADeed / 4);
            steps.Add(() => Clock.Frame > begin + FramesADeed);
            steps.Add(() =>
            {
                counted.Add($"{name}: {Ledger.Read()}");
                return true;
            });
        }
        PlayOnMap(6000, [.. steps]);
        Assert.Equal(deeds.Select(static deed => $"{deed.Deed}: {deed.Counts}"), counted);
    }
}
