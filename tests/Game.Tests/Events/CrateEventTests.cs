using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Events;

/// <summary>Tests the screen of the crate event.</summary>
public class CrateEventTests : PlayTest
{
    static HalloweenEvent Screen => GuiManager.instance.halloweenEvent;

    static bool Claim()
    {
        if (GuiManager.instance.openBoxScreen.btnClaim.GetComponent<Button>() is { Enabled: true })
            GuiManager.instance.openBoxScreen.OnBtnClaim();
        return !GuiManager.instance.openBoxScreen.goContent.ActiveInHierarchy;
    }

    [Fact]
    public void A_crate_pays_exactly_once_even_if_the_game_ends_before_it_bursts()
    {
        string folder = Directory.CreateTempSubdirectory("morvane").FullName;
        int before = 0, afterRestart = 0;
        PlayOnMap(3000, folder,
            () => { Game.lazyEventTokens = 40; Screen.ShowEvent(); return true; },
            () => { before = Game.gameMoney; Screen.BuySilverBox(); Screen.BuyGoldenBox(); return true; },
            () => Game.gameMoney > before && GuiManager.instance.openBoxScreen.goContent.ActiveInHierarchy,
            Claim,
            () => !GuiManager.instance.openBoxScreen.IsOnCooldown,
            () =>
            {
                Assert.Equal((20, 1, 0), (Game.lazyEventTokens, Game.userData.SilverBoxOpened, Game.userData.GoldenBoxOpened));
                before = Game.gameMoney;
                Screen.BuySilverBox();
                Game.SaveGameLocal();
                return true;
            });
        PlayOnMap(1500, folder, () =>
        {
            afterRestart = Game.gameMoney;
            return true;
        });
        Assert.True(afterRestart > before);
        PlayOnMap(1500, folder, () =>
        {
            Assert.Equal(afterRestart, Game.gameMoney);
            return true;
        });
        Directory.Delete(folder, true);
    }

    [Fact]
    public void No_crate_opens_without_enough_coins()
    {
        bool isOpen = true;
        PlayOnMap(2000,
            () => { Game.lazyEventTokens = 47; Screen.ShowEvent(); return true; },
            () => { Screen.BuyGoldenBox(); return true; },
            () => { isOpen = GuiManager.instance.openBoxScreen.goContent.ActiveInHierarchy; return true; });
        Assert.False(isOpen);
    }

    /// <summary>An amount of skin pieces may contain the id of their gun, and some tables have no big wins.</summary>
    [Fact]
    public void A_crate_shows_what_it_pays_and_needs_no_big_wins()
    {
        OpenBoxScreen boxScreen = null!;
        string gun = "", spriteName = "";
        PlayOnMap(3000,
            () =>
            {
                Game.lazyEventController!.dataEventController!.records[0].bigWinInloop = 0;
                Screen.ShowEvent();
                boxScreen = GuiManager.instance.openBoxScreen;
                gun = ConfigManager.instance.configItem.GetPicNameFromID(4)!;
                boxScreen.StartOpenBox([new EventReward(40400, 3)], "", "", null);
                return true;
            },
            () => boxScreen.btnClaim.GetComponent<Button>() is { Enabled: true },
            () =>
            {
                spriteName = boxScreen.rewardIcon.SpriteName;
                return true;
            });
        Assert.Equal(gun, spriteName);
        AssertNoFaults(Log.Errors);
    }

    [Fact]
    public void Event_quests_count_and_completing_most_of_them_pays_a_bonus_once()
    {
        PlayOnMap(1500, null, new GameOptions { Events = "crates" }, () =>
        {
            var record = Game.userData;
            foreach (var quest in record.eventQuestData.ToArray())
                Game.eventQuestManager!.Counter(quest.questType, quest.counterObjective, quest.objectId);
            Assert.All(record.eventQuestData, static quest => Assert.True(quest.IsClaimable));
            var (first, tokens, gold) = (record.eventQuestData[0], Game.lazyEventTokens, Game.payMoney);
            GuiManager.instance.guiQuest.ShowQuest(GuiQuestEvent.QuestSubTab.Event);
            var tab = GuiManager.instance.guiQuest.eventtask!;
            first.rewardGold = 2;
            tab.Claim(first);
            tab.ClaimAllClick();
            tab.ClaimAllClick();
            Assert.Equal((tokens + first.rewardMoney, gold + 2 + 15), (Game.lazyEventTokens, Game.payMoney));
            var badge = GuiManager.FindMap()!.mainMenu.GetComponentsInChildren<ControlMap2DNotice>(true)
                .Single(static notice => notice.Transform.Parent!.Name == "Quest").label;
            Assert.Equal($"{record.eventQuestData.Count - 1}", badge.Text);
            // The next day replaces the other quests without paying them.
            Game.eventQuestManager!.Init(force: true);
            Assert.Equal("", badge.Text);
            Assert.Equal((tokens + first.rewardMoney, gold + 2 + 15), (Game.lazyEventTokens, Game.payMoney));
            Assert.All(record.eventQuestData, static quest => Assert.Equal(EventQuestStatus.NEW, quest.status));
            return true;
        });
    }
}
