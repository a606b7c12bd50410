using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Shop;

/// <summary>Tests the equipment screen, from the map into the battle or back.</summary>
public class EquipmentTests : PlayTest
{
    const string Items = "0BigInventory(Clone)/All/Items/", Warning = "0BigInventory(Clone)/Warning/Box/";
    const string Yes = "220QMessageBox(Clone)/Main/Box/YesNo/Yes";

    static BattleEquip Equipment => GuiManager.instance.battleEquip;

    static (int Owned, int Lent, int Consumable) Boosts => (Record.inventoryBoostItem[(int)BoostItems.NeverReload],
        Game.GetTimeOfTrialBoost(BoostItems.DoubleGold), Record.inventoryBoostItem[(int)BoostItems.IncreaseDamage50]);

    static void AddBoosts()
    {
        Record.inventoryBoostItem[(int)BoostItems.NeverReload] = 1;
        Record.inventoryBoostItemTimeOfPlay[(int)BoostItems.DoubleGold] = 2;
        Record.inventoryBoostItem[(int)BoostItems.IncreaseDamage50] = 3;
    }

    [Fact]
    public void Selected_boosts_are_returned_when_the_screen_is_closed()
    {
        PlayOnMap(1500,
            () => Do(AddBoosts),
            () => Do(Equipment.ShowMe),
            () => Click(Items + "Boosts/50Dam/Slot"),
            () => Do(() =>
            {
                Assert.Equal((1, 1, 2), Boosts);
                Assert.True(Game.curBoostItemUsed[(int)BoostItems.NeverReload]);
            }),
            () => Click(Items + "Boosts/50Dam/Picked"),
            () => Do(() => Assert.Equal((1, 1, 3), Boosts)),
            () => Click(Items + "Boosts/50Dam/Slot"),
            () => Click("0BigInventory(Clone)/All/Header/Exit"),
            DoNothing);
        Assert.Equal((1, 2, 3), Boosts);
        Assert.DoesNotContain(true, Game.curBoostItemUsed);
        AssertNoFaults(Log.Errors);
    }

    [Fact]
    public void A_double_click_selects_a_boost_without_deselecting_it()
    {
        PlayOnMap(1500,
            () => Do(AddBoosts),
            () => Do(Equipment.ShowMe),
            () => ClickUntil(Game.curBoostItemUsed[(int)BoostItems.IncreaseDamage50], () => Mouse.TryPress(SceneObject.Find(Items + "Boosts/50Dam/Slot"))),
            () => Do(() => Mouse.Press(PointerButton.Left)),
            DoNothing);
        Assert.Equal((1, 1, 2), Boosts);
    }

    /// <summary>The shop that is open above the equipment leads to live events, which use no boosts, and to challenges.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Boosts_selected_for_one_battle_are_not_used_up_in_another(bool isChallenge)
    {
        PlayOnMap(1500,
            () => Do(AddBoosts),
            () => Do(Equipment.ShowMe),
            () => Click(Items + "Boosts/50Dam/Slot"),
            () => Do(() => GuiManager.instance.controlShop.ShowShop()),
            () => Do(() =>
            {
                if (isChallenge)
                    Game.StartChallenge(ConfigManager.instance.configItemSkin.records.First(static skin => skin.inChallengeMode == 1));
                else
                    EventGunTrial.StartTrialTarget(1);
            }),
            () => Game.gameCurState == GameState.GAME_STATE_LOADING_SENCE);
        Assert.Equal((1, 2, 3), Boosts);
        // A challenge uses the one that is owned for good.
        Assert.Equal(isChallenge ? 1 : 0, Game.curBoostItemUsed.Count(static isUsed => isUsed));
    }

    [Fact]
    public void Closing_the_window_before_the_battle_loses_no_boosts()
    {
        string profile = Directory.CreateTempSubdirectory("morvane").FullName;
        PlayOnMap(1500, profile,
            () => Do(AddBoosts),
            () => Do(Equipment.ShowMe),
            () => Click(Items + "Boosts/50Dam/Slot"),
            () => Do(() => GuiManager.instance.controlShop.ShowShop()),
            () => Do(Equipment.ShowMe),             // for a battle that was chosen in the window above
            () => Do(Game.SaveGame));
        PlayOnMap(1500, profile, DoNothing);
        Directory.Delete(profile, true);
        Assert.Equal((1, 2, 3), Boosts);
    }

    [Theory]
    [InlineData(1000, true)]
    [InlineData(3, false)]
    public void Missing_boosts_can_be_bought_and_selected_or_the_missing_gold_is_shown(int gold, bool isBought)
    {
        const int ShopId = 13;
        int price = 0;
        PlayOnMap(1500,
            () => Do(() => Record.payMoney = gold),
            () => Do(Equipment.ShowMe),
            () => Click(Items + "Boosts/30Firerate/Slot"),
            () => Do(() => SceneObject.FindAll<PromoPackObject>().Single(static pack => pack.purchaseIdOfBtn == -ShopId).BtnBuyPack()),
            () => Do(() => price = int.Parse(SceneObject.Find(Yes)!.GetComponent<TagButton>()!.Price)),
            () => Click(Yes),
            () => Do(() => Assert.Equal(isBought, !GuiManager.instance.dialogNotEnoughController.isShowing)),
            () => Do(GuiManager.instance.guiPayment.OnCloseClick),
            () => Do(() => Assert.Equal(isBought, Game.curBoostItemUsed[(int)BoostItems.IncreaseFireSpeed30])));
        Assert.Equal(isBought ? gold - price : gold, Record.payMoney);
        AssertNoFaults(Log.Errors);
    }

    [Fact]
    public void The_warning_about_weak_guns_leads_to_the_shop_or_into_the_battle()
    {
        PlayOnMap(3000,
            () => Do(() =>
            {
                Game.AddMissionToData(60, 1, 0);
                Game.curMissionSelect = Record.dicMission.Single(mission => mission.Value.battleInfoID == 60).Key;
                Game.InventoryUpdate(1, 4);
                Equipment.ShowMe();
            }),
            () => Click(Items + "Play"),
            () => Click(Warning + "No"),
            () => Do(() => Assert.Equal(1, GuiManager.instance.controlShop.ctrInfoItemShop.itemConfig!.idItem)),
            () => Click("0BigShop(Clone)/All/Header/Exit"),
            () => Click(Items + "Play"),
            () => Click(Warning + "Yes"),
            () => Game.gameCurState == GameState.GAME_STATE_LOADING_SENCE);
        AssertNoFaults(Log.Errors);
    }

    [Fact]
    public void Endless_battles_are_counted_together_until_a_day_passes_between_them()
    {
        var counts = new List<int>();
        PlayOnMap(1500, () => Do(() =>
        {
            Game.missiontype = MissionType.Endless;
            foreach (double hoursAgo in new[] { 0, 23, 25.0 })
            {
                Game.battleEndlessLasttime = Clock.LocalNow.AddHours(-hoursAgo);
                Equipment.EnterBattle();
                counts.Add(Game.battleEndlessPlayedPerDay);
            }
        }));
        Assert.Equal([1, 2, 1], counts);
        Assert.Equal(1, Preferences.GetInt("PlayEndlessPerDayCounter"));
    }

    [Theory]
    [InlineData(25, 30, "25/0")]
    [InlineData(75, 30, "30/45")]
    [InlineData(0, 30, "0/0")]
    public void Bullets_are_shown_as_magazine_and_reserve(int bullets, int magazine, string text) =>
        Assert.Equal(text, EquippedGun.FormatBullets(bullets, magazine));

    [Theory]
    [InlineData("00:09:05", "0:9:5")]
    [InlineData("1.01:00:00", "1d:1:0:0")]
    public void A_trial_boost_shows_a_countdown(string remaining, string text) =>
        Assert.Equal(text, InventoryBoostControl.FormatCountdown(TimeSpan.Parse(remaining)));
}
