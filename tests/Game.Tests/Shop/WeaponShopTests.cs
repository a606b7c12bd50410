using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Shop;

/// <summary>
/// Tests the weapon shop with its own buttons: the displayed price is the one that is paid, and paid items are delivered.
/// </summary>
public class WeaponShopTests : PlayTest
{
    const string Screen = "0BigShop(Clone)/", Numbers = Screen + "All/Info/Numbers/";
    const string Yes = "220QMessageBox(Clone)/Main/Box/YesNo/Yes";
    const int Mp5 = 1, Pistol = 2, Smg = 4, Shotgun = 9, Rifle = 10, Crossbow = 18;

    static ControlShop Shop => GuiManager.instance.controlShop;

    static int GetPrice(string button) => int.Parse(SceneObject.Find(button)!.GetComponent<TagButton>()!.Price.Replace(",", ""));

    /// <summary>Opens the shop for a player with some money.</summary>
    static Func<bool> Open(int gun, int gold = 1000, int cash = 100_000, int level = 1) => () => Do(() =>
    {
        (Record.payMoney, Record.gameMoney, Record.level) = (gold, cash, level);
        Shop.ShowShop(gun);
    });

    [Theory]
    [InlineData("Offers/Gold", 1, false)]
    [InlineData("Offers/Gold", 1, true)]
    [InlineData("Offers/Cash", 11, false)]
    public void A_gun_costs_what_its_button_says(string offer, int level, bool isOnSale)
    {
        int displayedPrice = 0;
        PlayOnMap(1500,
            () => Do(() => (Record.idGunSale, Record.timeSaleEnd) = (isOnSale ? Rifle : 0, QUtil.GetNumberOfSecondsFromMilestone() + 60)),
            Open(Rifle, level: level),
            () => Do(() => displayedPrice = GetPrice(Numbers + offer)),
            () => Click(Numbers + offer),
            () => Do(() => Assert.Equal(displayedPrice, GetPrice(Yes))),
            () => Click(Yes),
            DoNothing);
        Assert.Equal(displayedPrice, 1000 - Record.payMoney + 100_000 - Record.gameMoney);
        Assert.Equal(0, Record.inventory[Rifle]);
        Assert.Equal(300, Record.ammoInventory[Rifle]);
        Assert.Equal(0, Record.idGunSale);
        AssertNoFaults(Log.Errors);
    }

    [Fact]
    public void A_gun_on_sale_can_be_tried()
    {
        PlayOnMap(1500,
            () => Do(() =>
            {
                GunTrainManager.instance.CheckCreateMissionByGunSaleOff(Rifle);
                GuiManager.instance.saleUIController.ShowSale(Rifle, trialbtn: true);
            }),
            () => Do(() => PointerEvents.Click(GuiManager.instance.saleUIController.btnTry)),
            () => Do(() =>
            {
                Assert.False(GuiManager.instance.saleUIController.SceneObject.ActiveInHierarchy);
                Assert.True(GuiManager.instance.controlMission.SceneObject.ActiveInHierarchy);
                GuiManager.instance.controlMission.OnStartClick();
                Assert.Equal((MissionType.Trial, Record.MissionTrialId), (Game.missiontype, Game.curMissionSelect));
            }));
        AssertNoFaults(Log.Errors);
    }

    [Fact]
    public void The_window_of_a_trial_gun_closes_when_its_day_ends()
    {
        var window = () => GuiManager.instance.controlMission.SceneObject;
        PlayOnMap(1500,
            () => Do(() =>
            {
                GunTrainManager.instance.CheckCreateMissionByGunSaleOff(Rifle);
                GuiManager.FindMap()!.GotoGunTrialMission();
                Assert.True(window().ActiveInHierarchy);
                Record.DateTriggerMission = Clock.LocalNow.AddDays(-1).Ticks;
            }),
            () => !window().ActiveInHierarchy,
            () => Do(() => Assert.Equal((MissionType.Normal, SubMapState.MAP_STATE_NONE), (Game.missiontype, Game.subMapState))));
        AssertNoFaults(Log.Errors);
    }

    [Fact]
    public void A_purchase_dialog_keeps_its_price_and_nothing_is_given_without_payment()
    {
        int sale = 0;
        PlayOnMap(1500,
            () => Do(() => (Record.idGunSale, Record.timeSaleEnd) = (Rifle, QUtil.GetNumberOfSecondsFromMilestone() + 60)),
            Open(Rifle),
            () => Click(Numbers + "Offers/Gold"),
            () => Do(() => (sale, Record.timeSaleEnd) = (GetPrice(Yes), 0)),
            () => Click(Yes),
            () => Do(() => Assert.Equal(1000 - sale, Record.payMoney)),
            Open(Smg),
            () => Click(Numbers + "Offers/Gold"),
            () => Do(() => Record.payMoney = 3),
            () => Click(Yes),
            DoNothing);
        Assert.Equal(3, Record.payMoney);
        Assert.False(Game.CheckHaveGun(Smg));
        Assert.True(GuiManager.instance.dialogNotEnoughController.isShowing, "no dialog shows the missing gold");
    }

    [Fact]
    public void An_upgrade_is_paid_after_its_animation_and_the_shop_stays_open_until_then()
    {
        int price = 0;
        PlayOnMap(2000,
            Open(Mp5, level: 5),
            () => Do(() => Record.inventoryOverHeat[Mp5] = $"{QUtil.GetNumberOfSecondsFromMilestone() + 900}"),
            () => Do(() => price = GetPrice(Numbers + "Owned/Upgrade")),
            () => Click(Numbers + "Owned/Upgrade"),
            () => Click(Yes),
            () => Do(() =>
            {
                Assert.Equal(100_000, Record.gameMoney);
                Shop.HideShop();
                Shop.ShowItem(3);
            }),
            () => !Shop.ctrInfoItemShop.upgradeeffect.IsPlaying,
            DoNothing);
        Assert.Equal(100_000 - price, Record.gameMoney);
        Assert.Equal(1, Record.inventory[Mp5]);
        Assert.True(Game.GetTimeCool(Mp5) <= QUtil.GetNumberOfSecondsFromMilestone(), "the upgraded gun is still overheated");
        Assert.True(Shop.SceneObject.ActiveInHierarchy);
    }

    /// <summary>An upgrade adds less and less: half a percent at level 200, which must not be shown as 0.</summary>
    [Theory]
    [InlineData(150, "en", "+1%")]
    [InlineData(250, "en", "+0.4%")]
    [InlineData(250, "de", "+0,4%")]
    public void The_damage_that_an_upgrade_adds_is_never_shown_as_zero(int gunLevel, string language, string gain) =>
        PlayOnMap(1500, null, new GameOptions { Language = language },
            () => Do(() => Record.inventory[Mp5] = gunLevel),
            Open(Mp5),
            () => Do(() => Assert.Equal(gain, Shop.ctrInfoItemShop.progressDmg.numAdd.text)));

    [Theory]
    [InlineData(900, true)]
    [InlineData(0, false)]
    public void Only_a_gun_that_is_still_hot_is_cooled_for_money(int secondsLeft, bool isPaid)
    {
        void Heat(int seconds)
        {
            Record.inventoryOverHeat[Mp5] = $"{QUtil.GetNumberOfSecondsFromMilestone() + seconds}";
            Shop.overHeatUIControl.ForceRefreshView();
        }
        PlayOnMap(1500,
            Open(Mp5),
            () => Do(() => Heat(900)),
            () => Do(Shop.overHeatUIControl.OnCoolDownGunClick),
            () => Do(() => Heat(secondsLeft)),
            () => Click(Yes),
            DoNothing);
        Assert.Equal(isPaid, Record.gameMoney < 100_000);
        Assert.True(Game.GetTimeCool(Mp5) <= QUtil.GetNumberOfSecondsFromMilestone());
    }

    /// <summary>Returns the player's money, and everything that it can be spent on here.</summary>
    static (int Gold, int Cash, int Guns, int Level, int Bullets) GetPlayerState() =>
        (Record.payMoney, Record.gameMoney, Record.inventory.Count, Record.inventory[Mp5], Record.ammoInventory[Mp5]);

    [Theory]
    [InlineData(Rifle, "Offers/Gold")]
    [InlineData(Mp5, "Owned/Ammo")]
    [InlineData(Mp5, "Owned/Upgrade")]
    public void Killing_the_game_loses_either_the_purchase_or_the_money_but_never_both(int gun, string button)
    {
        string profile = Directory.CreateTempSubdirectory("morvane").FullName, killed = profile + "-killed";
        (int, int, int, int, int) before = default, after = default;
        PlayOnMap(2000, profile,
            Open(gun, level: 11),
            () => Do(() => Game.isGameResourceChanged = true),
            () => Do(() => before = GetPlayerState()),
            () => Click(Numbers + button),
            () => !QMessageBox.instance.isMessageBoxShowing || Click(Yes),
            () => !Shop.ctrInfoItemShop.upgradeeffect.IsPlaying,
            () => Do(() => after = GetPlayerState()),
            () => Do(() =>
            {
                Directory.CreateDirectory(killed);
                foreach (string file in Directory.GetFiles(profile).Where(static file => !file.EndsWith(".lock", StringComparison.Ordinal)))
                    File.Copy(file, Path.Combine(killed, Path.GetFileName(file)));
            }));
        PlayOnMap(1500, killed, DoNothing);
        Directory.Delete(profile, true);
        Directory.Delete(killed, true);
        Assert.NotEqual(before, after);
        Assert.Equal(after, GetPlayerState());
    }

    [Fact]
    public void The_automatic_player_buys_bullets_and_a_better_gun_and_leaves()
    {
        var driver = default(ShopDriver);
        PlayOnMap(3000,
            () => Do(() => (Record.gameMoney, Record.level, Record.ammoInventory[Mp5]) = (8000, 1, 0)),
            () => Do(() => (driver = new SceneObject("Driver").AddComponent<ShopDriver>()).StartShopping()),
            () => !driver!.IsShopping);
        Assert.Equal(1, Record.inventory[Mp5] + Record.inventory[Pistol]);
        Assert.True(Record.ammoInventory[Mp5] >= 240);
        Assert.InRange(Record.gameMoney, 0, 8000 - 4500);
        Assert.False(Shop.SceneObject.ActiveInHierarchy);
        AssertNoFaults(Log.Errors);
    }

    [Fact]
    public void A_new_gun_replaces_the_starter_offer_with_a_suitable_one()
    {
        PlayOnMap(4000,
            () => Do(() => (Record.isShowingPromoPack, Record.curPromo, Record.level) = (true, 2, 12)),
            () => Do(GuiManager.instance.bigMap!.LoadPromoPackageBinary),
            () => Do(() => Game.InventoryUpdate(Rifle, 0)),
            () => Record.curPromo == 4);
        Assert.Empty(Game.GetPromoRecommend(2, (int)RecommendPackMng.TYPE.STARTER));
    }

    [Fact]
    public void The_first_offer_ends_when_the_gun_of_its_last_pack_is_bought()
    {
        PlayOnMap(4000,
            () => Do(() => (Record.isShowingPromoPack, Record.curPromo, Record.lastTimeOpenPromoPack) = (true, 0, Clock.LocalNow.Ticks)),
            () => Do(GuiManager.instance.bigMap!.LoadPromoPackageBinary),
            Open(Smg, gold: 10_000),
            () => Click(Numbers + "Offers/Gold"),
            () => Do(() => Assert.Single(Game.recommendPackManager.GetStarterPackFromUserData())),
            () => Click(Yes),
            () => Game.recommendPackManager.GetStarterPackFromUserData().Count == 0);
    }

    [Fact]
    public void With_two_full_slots_the_player_chooses_one_and_can_move_the_old_gun()
    {
        PlayOnMap(1500,
            () => Do(() => Game.InventoryUpdate(Shotgun, 0)),
            Open(Shotgun),
            () => Click(Numbers + "Owned/Equip"),
            () => Click(Screen + "Slots/Box/Slot1"),
            () => Click(Screen + "Slots/Box/Slot2"),
            () => Click(Screen + "Slots/Box/Done"),
            DoNothing);
        Assert.Equal([Shotgun, 2], Record.equipedItems.Values);
    }

    [Fact]
    public void The_slot_dialog_requires_a_choice_but_can_be_cancelled()
    {
        int[] before = [];
        bool CanConfirm() => Shop.btnSlotsDone.GetComponent<Button>()!.Enabled;
        PlayOnMap(1500,
            () => Do(() => Game.InventoryUpdate(Shotgun, 0)),
            () => Do(() => before = [.. Record.equipedItems.Values]),
            Open(Shotgun),
            () => Click(Numbers + "Owned/Equip"),
            () => !CanConfirm() && Click(Screen + "Slots/Box/Done") && Shop.obDialogEquip.ActiveSelf,
            () => Click(Screen + "Slots/Box/Slot1"),
            CanConfirm,
            () => Click(Screen + "Slots/Box/Slot1"),
            () => !CanConfirm() && Click(Screen + "Slots/Box/Cancel") && !Shop.obDialogEquip.ActiveSelf,
            DoNothing);
        Assert.Equal(before, Record.equipedItems.Values);
    }

    [Theory]
    [InlineData(99, false, 99)]
    [InlineData(105, true, 5)]
    public void A_gun_made_of_pieces_requires_enough_of_them(int pieces, bool isMade, int remainingPieces)
    {
        PlayOnMap(1500,
            () => Do(() => Record.gunSkinData["Crossbow 001"].SetPart(0, pieces)),
            Open(Crossbow),
            () => Click(Numbers + "Offers/Gold"),
            DoNothing);
        Assert.Equal(isMade, Game.CheckHaveGun(Crossbow));
        Assert.Equal(remainingPieces, Game.GetCurrentSkinPiece("Crossbow 001", 0));
        Assert.Equal(!isMade, QMessageBox.instance.isMessageBoxShowing);
    }

    [Fact]
    public void A_skin_requires_its_gun_and_is_equipped_after_payment()
    {
        const string Gold = "220QMessageBox(Clone)/Main/Box/Gun/Buttons/Gold";
        int price = 0;
        PlayOnMap(2000,
            () => Do(() => (Record.idGunSale, Record.timeSaleEnd) = (Rifle, QUtil.GetNumberOfSecondsFromMilestone() + 60)),
            Open(Rifle),
            () => Click(Screen + "All/Info/Buttons/Skins"),
            () => Click(Screen + "All/Arrows/After"),
            () => Click(Screen + "All/Skins/Terms/Unlock"),
            () => Do(() => (price, Record.timeSaleEnd) = (GetPrice(Gold), 0)),       // the sale ends while the dialog is open
            () => Click(Gold),
            () => Do(() => Assert.Equal(1000 - price, Record.payMoney)),
            () => Do(() => (price, Record.payMoney) = (GetPrice(Screen + "All/Skins/Terms/Buy"), 1000)),
            () => Click(Screen + "All/Skins/Terms/Buy"),
            () => Click(Yes),
            DoNothing);
        Assert.Equal(1000 - price, Record.payMoney);
        Assert.Equal(1, Record.gunSkinData["AK47"].CurrentIndex);
        Assert.Equal("IN USE", SceneObject.Find(Screen + "All/Skins/Terms/Use")!.GetComponent<TagButton>()!.Text);
        AssertNoFaults(Log.Errors);
    }
}
