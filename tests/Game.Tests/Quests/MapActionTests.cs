using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Quests;

/// <summary>Tests the actions that are counted in the windows over the map.</summary>
public class MapActionTests : PlayTest
{
    const int FramesPerAction = 240, Shotgun = 9, Pistol = 2;

    static ControlInfoItemShop OpenShop(int gun)
    {
        GuiManager.instance.controlShop.ShowShop(gun);
        return GuiManager.instance.controlShop.ctrInfoItemShop;
    }

    static readonly (string Name, Action Do, string Counts)[] actions =
    [
        ("buy a gun", () => OpenShop(Shotgun).BuyThisItem(), "GunAcquired |  | "),
        ("upgrade a gun", () => OpenShop(Pistol).UpgradeThisItem(), " | UpgradeGun | UpgradeGun_02_ToLevel"),
        ("buy bullets", () => OpenShop(Pistol).BuySomeBullet(), "AmmoGun | BuyBulletInShop | "),
        ("spin the gift machine", () =>
        {
            GuiManager.FindMap()!.OpenCasino();
            SceneObject.FindFirst<ControlTimingGift>()!.SetSpin(0, freeSpin: true);
        }, "Draw LuckyDraw GameMoney | PlayCasino | "),
        ("reach the next rank", () => Game.level++, "GameMoney | MakeGold UpRank | UnlockBoost UnlockGun ReachRank"),
        ("claim a quest", () =>
        {
            Game.userData.questMissionData = new() { [1] = QuestData.createQuestData(1, 9, 1, 1, 0, -1, 0, false, 0) };
            GuiManager.instance.guiQuest.ShowQuest();
        }, " | CompleteAnyMission | "),
    ];

    internal static IEnumerable<string> Counts => actions.Select(static action => action.Counts);

    [Fact]
    public void Each_action_on_the_map_counts_for_all_matching_quests_and_no_others()
    {
        var (steps, counted) = (new List<Func<bool>>(), new List<string>());
        foreach (var (name, action, _) in actions)
        {
            int startFrame = 0;
            steps.Add(() =>
            {
                Game.userData.inventory.Remove(Shotgun);
                Game.gameMoney = Game.payMoney = 100_000;
                QuestCounters.Reset();
                action();
                startFrame = Clock.Frame;
                return true;
            });
            steps.Add(() => Click("220QMessageBox(Clone)/Main/Box/YesNo/Yes") || Clock.Frame > startFrame + FramesPerAction / 4);
            steps.Add(() => Clock.Frame > startFrame + FramesPerAction);
            steps.Add(() =>
            {
                counted.Add($"{name}: {QuestCounters.Read()}");
                return true;
            });
        }
        PlayOnMap(6000, [.. steps]);
        Assert.Equal(actions.Select(static action => $"{action.Name}: {action.Counts}"), counted);
    }
}
