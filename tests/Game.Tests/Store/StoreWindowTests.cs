using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Store;

/// <summary>Tests the store, and the buttons that lead to it.</summary>
public sealed class StoreWindowTests : PlayTest
{
    const string Store = "90BigBank(Clone)/All/", Yes = "220QMessageBox(Clone)/Main/Box/YesNo/Yes";

    /// <summary>Returns the panel of the pack that sells this product.</summary>
    static PromoPackObject? FindPanel(int product) =>
        SceneObject.FindAll<PromoPackObject>().Find(panel => panel.purchaseIdOfBtn == product && panel.SceneObject.ActiveInHierarchy);

    static bool Press(int product) => FindPanel(product) is { } panel && Do(() => PointerEvents.Click(panel.btnBuy));

    [Fact]
    public void A_limited_pack_counts_down_and_disappears_after_the_last_purchase()
    {
        const int Tiny = (int)PurchaseItems.TinyGoldPack;
        var steps = new List<Func<bool>> { () => Do(() => Screens.bigMap!.AddMoreClickGold()) };
        for (int bought = 0; bought < 3; bought++)
            steps.AddRange(
            [
                () => Press(Tiny),
                () => Screens.paymentWindow.SceneObject.ActiveSelf && Do(Screens.paymentWindow.OnPay),
                () => Do(QMessageBox.instance.OnBtnOK)
            ]);
        PlayOnMap(3000,
        [
            .. steps,
            () => Do(() => Assert.Null(FindPanel(Tiny))),
            () => Click(Store + "Header/Exit"),
            () => Game.subMapState == SubMapState.MAP_STATE_NONE
        ]);
        Assert.Equal(750, Record.payMoney);
        AssertNoFaults(Log.Errors);
    }

    [Fact]
    public void The_card_of_a_daily_pack_shows_its_total_payments() => PlayOnMap(1500,
        () => Do(() => Screens.bigMap!.AddMoreClickGold()),
        () => Do(() => Assert.All([PurchaseItems.DailyGoldPack, PurchaseItems.PermanentDailyGold], static product =>
        {
            var (row, panel) = (Tables.configBasicGamePack.GetConfigByPaymentIdx((short)product)!, FindPanel((int)product)!);
            int payments = row.paymentParam + 1;        // the first payment is immediate
            var line = product == PurchaseItems.DailyGoldPack ? panel.extraText1 : panel.extraText2;
            Assert.Equal(QUtil.ParseString(5166, QUtil.GetStringFormatNum(row.value * payments), payments), line.Text);
        })));

    [Fact]
    public void Only_the_skins_of_one_gun_are_shown_at_each_visit()
    {
        static BankSkinItem[] Guns() => [.. Screens.guiPayment.bankskin.listgun.GetComponentsInChildren<BankSkinItem>()];
        static Func<bool>[] Visit(int gun) =>
        [
            () => Click("MainMenu/Buttons/Store"),
            () => Do(() => PointerEvents.Click(Screens.guiPayment.Tabs[5].SceneObject)),
            () => Do(() => PointerEvents.Click(Guns()[gun].SceneObject)),
            () => Do(() => Assert.Equal([Guns()[gun]], Guns().Where(static gun => gun.select.ActiveInHierarchy))),
            () => Do(() => Assert.Single(SceneObject.FindAll<BankSkinSellPack>().Select(static skin => skin.Transform.Parent).Distinct())),
            () => Click(Store + "Header/Exit"),
        ];

        PlayOnMap(4000, [.. Visit(2), .. Visit(1)]);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_gun_bought_in_a_window_above_the_shop_is_shown_as_owned(bool isStoreOpen)
    {
        const int Bought = 10;
        static bool IsOwned() => SceneObject.Find("0BigShop(Clone)/All/Info/Numbers/Owned") is { ActiveInHierarchy: true };
        PlayOnMap(2000,
            () => Do(() => Screens.controlShop.ShowShop(Bought)),
            () => !IsOwned() && Do(() => { if (isStoreOpen) Screens.bigMap!.AddMoreClickGold(); }),
            () => Do(() => PaymentController.instance.ApplyPurchaseItemText("r.undead.permanentpack10")),
            () => !isStoreOpen || Click(Store + "Header/Exit"),
            IsOwned);
    }

    [Fact]
    public void The_mission_window_is_refreshed_after_changes_in_windows_above()
    {
        static int Recommended() => Screens.controlMission.idGunRecommend;
        PlayOnMap(2000,
            () => Do(() => Screens.bigMap!.Battle(Record.dicMission.Keys.First())),
            () => Do(() => Record.equipedItems = new() { [0] = Recommended() + 1, [1] = Recommended() + 2 }),
            () => Do(() => Record.inventory.Remove(Recommended())),
            () => Do(() => Screens.bigMap!.AddMoreClickGold()),
            () => Do(() => Record.inventory[Recommended()] = 0),
            () => Do(() => Game.SelectMode(MissionType.Frankenstein)),
            () => Click(Store + "Header/Exit"),
            () => Do(() => Assert.Equal((QUtil.GetString(TextId.Equip), MissionType.Normal), (Screens.controlMission.btnBuy.Text, Game.missiontype))));
    }

    [Fact]
    public void Restoring_purchases_ends_with_a_message()
    {
        PlayOnMap(2000,
            () => Do(() => PaymentController.instance.purchaseItemClick(PurchaseItems.RestorePurchase)),
            () => QMessageBox.instance.Caption == QUtil.GetString(5575));
        Assert.False(PaymentController.instance.waitingRestorePurchase);
    }

    [Fact]
    public void Buying_gold_for_a_boost_also_buys_and_selects_the_boost()
    {
        const int Damage = (int)BoostItems.IncreaseDamage50, ProductId = -12;
        PlayOnMap(4000,
            () => Do(() => Screens.bigMap!.QuickPlay()),
            () => Do(() => PointerEvents.Click(Screens.battleEquip.arrIBoostCtrl[Damage].SceneObject)),
            () => Press(ProductId),
            () => Click(Yes),
            () => Screens.dialogNotEnoughController.isShowing && Do(() => Assert.Equal(0, Game.GetRemainBoostItemValue(BoostItems.IncreaseDamage50))),
            () => Press((int)PurchaseItems.PayMoney002USD),
            () => Screens.paymentWindow.SceneObject.ActiveSelf && Do(Screens.paymentWindow.OnPay),
            () => Do(QMessageBox.instance.OnBtnOK),
            () => !Screens.dialogNotEnoughController.isShowing && Press(ProductId),
            () => Click(Yes),
            () => Click(Store + "Header/Exit"),
            () => Screens.battleEquip.SceneObject.ActiveInHierarchy && Do(() => Assert.True(Game.curBoostItemUsed[Damage])));
        AssertNoFaults(Log.Errors);
    }

    [Fact]
    public void A_player_short_of_cash_for_an_upgrade_gets_a_special_cash_offer_for_a_day()
    {
        const int Minigun = (int)GunInfos.GUNID.Minigun;
        PlayOnMap(2000,
            () => Do(() => (Record.gameMoney, Record.inventory[Minigun]) = (0, 0)),
            () => Do(() => Screens.controlShop.ShowShop((int)GunInfos.GUNID.MP5)),
            () => Click("0BigShop(Clone)/All/Info/Numbers/Owned/Upgrade"),
            () => Screens.dialogNotEnoughController.isShowing
                && Do(() => Assert.Equal([136, 137], SceneObject.FindAll<PromoPackObject>().Select(static panel => panel.purchaseIdOfBtn))),
            () => Do(() => Record.lastTimeOpenSpecialCashPack -= TimeSpan.TicksPerDay),
            () => !Screens.dialogNotEnoughController.isShowing);
        Assert.Equal(-1, Record.curIdSpecialCashPackByGun);
    }

    [Fact]
    public void Special_cash_is_on_offer_again_after_a_purchase()
    {
        List<int> first = [], second = [];
        static List<int> GetOfferedProducts()
        {
            Screens.dialogNotEnoughController.ShowMe(DialogNotEnough.eTypeMoney.GameMoney, 1_000_000, ePopupNotEnoughResourceOpenFrom.UpgradeWeapon);
            return [.. SceneObject.FindAll<PromoPackObject>().Select(static panel => panel.purchaseIdOfBtn)];
        }
        PlayOnMap(2000,
            () => Do(() => Record.inventory[(int)GunInfos.GUNID.Minigun] = 0),
            () => Do(() => first = GetOfferedProducts()),
            () => Press(first[0]),
            () => Screens.paymentWindow.SceneObject.ActiveSelf && Do(Screens.paymentWindow.OnPay),
            () => Do(QMessageBox.instance.OnBtnOK),
            () => !Screens.dialogNotEnoughController.isShowing && Do(() => second = GetOfferedProducts()));
        Assert.Equal([136, 137], first);
        Assert.Equal(first, second);
    }

    [Fact]
    public void A_queued_special_offer_that_was_bought_does_not_open()
    {
        var isOpen = new List<bool>();
        PlayOnMap(2000,
            () => Do(() =>
            {
                var server = ServerConfigManager.instance;
                (server.hasSpecialOfferFromServer, server.beginSpecialOfferTimer, server.specialOfferRemainTimeInMilliseconds) =
                    (true, Clock.LocalNow, 7_200_000);
                Record.isBoughtCurrentSpeicalOfferPack1 = true;
                for (int offer = 0; offer < 2; offer++)
                {
                    Screens.dialogPromoPackController.ShowMe(RecommendPackMng.TYPE.SPECIALOFFERS, offer, -1);
                    isOpen.Add(Screens.dialogPromoPackController.IsOpen);
                }
            }));
        Assert.Equal([false, true], isOpen);
    }

    [Fact]
    public void The_skins_offered_after_the_gift_of_an_event_can_be_declined()
    {
        static bool IsOpen<TWindow>() where TWindow : Component => SceneObject.FindAll<TWindow>().Exists(static window => window.SceneObject.ActiveInHierarchy);

        PlayOnMap(2000,
            () => Do(() => Screens.Show(Screens.dialogLoginRewardController)),
            () => IsOpen<DialogSkinPack>() || !Do(Mouse.PressTheNextStep),
            () => !IsOpen<DialogLoginReward>() || !Do(Mouse.PressTheNextStep));
        AssertNoFaults(Log.Errors);
    }

    [Theory]
    [InlineData(300, new[] { 670, 1400 })]
    [InlineData(670, new[] { 670, 1400 })]
    [InlineData(1_000_000, new[] { 19000 })]
    public void The_offered_packs_cover_the_missing_amount(int price, int[] amounts)
    {
        List<int> offered = [];
        PlayOnMap(1500,
            () => Do(() => Game.Pay(price, PriceType.PriceTypePay)),
            () => Do(() => offered = [.. SceneObject.FindAll<PromoPackObject>().Select(static panel => ConfigManager.instance.configGoldPackItem
                .GetListItemByPackID(ConfigManager.instance.configGoldPack.GetPackIndexByPurchaseID(panel.purchaseIdOfBtn))[0].amount)]));
        Assert.Equal(amounts, offered);
    }

    [Fact]
    public void A_plain_pack_on_the_first_tab_is_sold_as_often_as_its_row_allows()
    {
        GuiPaymentItem? Cell() => SceneObject.FindFirst<GuiPaymentItem>();
        PlayOnMap(1500,
            () => Do(() => ConfigManager.instance.configBasicGamePack.records
                .Find(static pack => pack.paymentIdx == (int)PurchaseItems.TinyGoldPack)!.tagIndex = 0),
            () => Do(() => Record.boughtLimitedPacks[(int)PurchaseItems.TinyGoldPack] = 2),
            () => Do(Screens.bigMap!.OpenStore),
            () => Do(Cell()!.OnClick),
            () => Screens.paymentWindow.SceneObject.ActiveSelf && Do(Screens.paymentWindow.OnPay),
            () => Do(QMessageBox.instance.OnBtnOK),
            () => Do(Cell()!.OnClick),
            () => Do(() => Assert.Equal(QUtil.GetString(5168), QMessageBox.instance.Caption)));
        Assert.Equal(250, Record.payMoney);
    }

    [Fact]
    public void Cancelling_the_purchase_of_the_gun_for_a_skin_buys_nothing() => PlayOnMap(1500,
        () => Do(() => (Record.payMoney, Record.gameMoney) = (5000, 0)),
        () => Do(() => ControlInfoItemShop.BuyGunToUnlockSkin(ConfigManager.instance.configItem.GetConfigByName("AK47")!, () => Assert.Fail("bought"))),
        () => Click("220QMessageBox(Clone)/Main/Box/Gun/Back"),
        () => Do(() => Assert.Equal((5000, false), (Record.payMoney, QMessageBox.instance.isMessageBoxShowing))));

    [Fact]
    public void The_skin_that_is_clicked_is_the_one_that_is_sold()
    {
        const int Rifle = (int)GunInfos.GUNID.AK47;
        PlayOnMap(1500,
            () => Do(() => (Record.payMoney, Record.inventory[Rifle]) = (5000, 0)),
            () => Do(() => Screens.controlShop.ShowShop(Rifle)),
            () => Do(() => Screens.controlShop.ctrInfoItemShop.OnOpenSkinClick()),
            () => Do(() => PointerEvents.Click(SceneObject.FindAll<ItemSkin>().Find(static card => card.SkinIndex == 2)!.SceneObject)),
            () => Do(() => PointerEvents.Click(SceneObject.FindFirst<ControlItemSkin>()!.Btn_Buy.SceneObject)),
            () => Do(() => Assert.Equal(QUtil.GetString(GunSkinManager.instance.GetNameID("AK47", 2)), QMessageBox.instance.txtTitle.Text)),
            () => Click(Yes),
            () => Do(() => Assert.True(Record.gunSkinData["AK47"].IsEnable(2))));
    }

    [Fact]
    public void The_piggy_bank_asks_to_be_opened_when_full_and_stops_there()
    {
        List<int> popups = [];
        PlayOnMap(1500, () => Do(() =>
        {
            for (int step = 1; step <= 30; step++)
            {
                Screens.piggyBankUI.Show();
                if (Screens.piggyBankUI.PiggyPopup.ActiveSelf)
                    popups.Add(step);
            }
        }));
        Assert.Equal([20], popups);
        Assert.Equal(300, Record.piggyBank_CurGoldAmount);
    }
}
