using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Store;

/// <summary>Tests purchases with real money, from the click on a product to the resulting record.</summary>
public class PurchaseTests : PlayTest
{
    const string Pay = "PaymentWindow(Clone)/Box/Pay";

    /// <summary>Returns what the card of a product shows: item type, item and amount.</summary>
    static IEnumerable<(string Type, string Item, int Amount)> GetShownItems(ProductRecord product)
    {
        var family = Game.isAccountAllowCheat && product.testers != RecommendPackMng.TYPE.OTHER ? product.testers : product.family;
        var (packs, items) = product.gives switch
        {
            ProductGrant.Gold or ProductGrant.DailyGold => (Tables.configGoldPack, Tables.configGoldPackItem),
            ProductGrant.Cash => (Tables.configGameMoneyPack, Tables.configGameMoneyPackItem),
            _ => new[] { family, product.testers }.Select(RecommendPackMng.GetConfigRecommendSet)
                .FirstOrDefault(packTables => packTables?.Packs.records.Exists(pack => pack.purchaseId == (int)product.item) == true) is { } packTables
                    ? (packTables.Packs, packTables.Items)
                    : (null, null),
        };
        if (packs?.records.Find(pack => pack.purchaseId == (int)product.item) is { } pack)
            return items!.GetListItemByPackID(pack.index).Select(item => item.type switch
            {
                "SKIN" or "SKIN_ONLY" => ("SKIN", item.icon, 1),
                "GOLD" when family == RecommendPackMng.TYPE.PIGGYBANK => (item.type, "", Record.piggyBank_CurGoldAmount),
                _ => (item.type, item.item, item.amount),
            });
        return product.gives switch
        {
            ProductGrant.EventTokens => [("TOKEN", "", int.Parse(product.contents))],
            ProductGrant.SaleOff => [("GOLD", "", int.Parse(product.contents))],
            ProductGrant.Glove => [("GLOVE", product.contents, 1)],
            ProductGrant.Boost => [("BOOST", "NEVERRELOAD", 1)],
            ProductGrant.Skin or ProductGrant.EventSkin or ProductGrant.SkinPair =>
                product.contents.Split(';').Select(skin => ("SKIN", skin.Replace(':', '_'), 1)),
            _ => [],
        };
    }

    /// <summary>Returns how much of an item the player has; 1 for items that can be owned only once.</summary>
    static int GetAmount(string type, string item) => type switch
    {
        "GOLD" => Record.payMoney,
        "CASH" => Record.gameMoney,
        "GRENADE" => Record.grenadesCount,
        "AIDKID" => Record.aidKitCount,
        "TOKEN" => Record.lazyEventTokens,
        "GUN" => Record.ammoInventory.GetValueOrDefault(Game.GetGunID(item)),
        "BOOST" => Record.inventoryBoostItem[(int)QSystem.ParseBoost(item)],
        "GLOVE" => Record.listHandSkin!.Contains(int.Parse(item)) ? 1 : 0,
        "SKIN" => Record.gunSkinData[item[..item.LastIndexOf('_')]].IsEnable(int.Parse(item[(item.LastIndexOf('_') + 1)..])) ? 1 : 0,
        _ => throw new ArgumentException(type),
    };

    static bool IsOwnedOnce(string type, string item) =>
        type is "SKIN" or "GLOVE" || (type == "BOOST" && QSystem.ParseBoost(item).IsLendable());

    /// <summary>Buys a product as a player does, or by its id if the store does not show it.</summary>
    static void Buy(ProductRecord product)
    {
        if (PaymentController.IsVisibleInIAPList(product.id))
            PaymentController.instance.purchaseItemClick(product.item);
        else
            MyTools.PurchaseProduct(product.id);
        Assert.True(Click(Pay));
    }

    static IEnumerable<string> FindFaults(ProductRecord product)
    {
        Record.piggyBank_CurStep = 5;
        var shownItems = GetShownItems(product).ToList();
        var previousAmounts = shownItems.ConvertAll(item => GetAmount(item.Type, item.Item));
        Buy(product);
        foreach (var ((type, itemName, amount), previousAmount) in shownItems.Zip(previousAmounts))
        {
            int expected = IsOwnedOnce(type, itemName) ? 1 : previousAmount + (type == "GUN" ? 1000 : amount);
            if (GetAmount(type, itemName) != expected)
                yield return $"{product.id}: {type} {itemName} is {GetAmount(type, itemName)}, not {expected}";
            if (type == "GUN" && !Record.inventory.ContainsKey(Game.GetGunID(itemName)))
                yield return $"{product.id}: no {itemName}";
        }
        bool hasEmptyText = QMessageBox.instance.Caption == QUtil.GetString(100700);
        if (hasEmptyText != (shownItems.Sum(item => item.Amount) == 0))
            yield return $"{product.id} shows {shownItems.Count} items, and its text is: {QMessageBox.instance.Caption}";
    }

    /// <summary>Test accounts see different special offers.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Every_product_gives_what_it_shows_or_says_that_it_was_empty(bool isTestAccount)
    {
        List<string> faults = [];
        PlayOnMap(1500, () => Do(() =>
        {
            Game.isAccountAllowCheat = isTestAccount;
            EventStatics.iapInfos = EventStatics.monkeyEvtIapInfos = EventStatics.staticSellingIapInfos = [];
            faults = [.. Tables.configProduct.Where(product => !isTestAccount || product.testers != RecommendPackMng.TYPE.OTHER).SelectMany(FindFaults)];
        }));
        Assert.Empty(faults);
        AssertNoFaults(Log.Errors);
    }

    static readonly (string RewardType, int Value, string Type, string Item, int Gain)[] eventProducts =
    [
        ("TOKEN", 50, "TOKEN", "", 50),
        ("SKIN1", 1, "SKIN", "XM1014_4", 1),
        ("SKIN2", 1, "SKIN", "Sound Breaker_3", 1),
        ("GLOVE", 2, "GLOVE", "2", 1),
        ("STATIC_SELLING", (int)PurchaseItems.StaticsPackage1, "GOLD", "", 1000),
        ("BOOTS", 1, "GOLD", "", 0),
        ("GLOVE", 99, "GOLD", "", 0),
    ];

    [Fact]
    public void A_live_event_says_what_its_products_give() => PlayOnMap(1500, () => Do(() =>
    {
        var product = Tables.configProduct.GetConfigById("r.undead.event.glove.p1")!;
        foreach (var (rewardType, value, type, item, gain) in eventProducts)
        {
            EventStatics.iapInfos = [new EventBundleIAPInfo(0, product.id, 4.99f, rewardType, value)];
            (int previousAmount, float spent) = (GetAmount(type, item), Record.purchasedMoney);
            Buy(product);
            Assert.Equal("$ 4.99", GuiManager.instance.paymentWindow.lbPrice.Text);
            Assert.Equal((rewardType, previousAmount + gain), (rewardType, GetAmount(type, item)));
            Assert.Equal(gain == 0 ? spent : spent + 5, Record.purchasedMoney, 0.01f);
        }
    }));

    /// <summary>Pays for a product, but loses the listener that waits for the payment, as if the game had crashed.</summary>
    static void PayAndCrash(PurchaseItems product)
    {
        PaymentController.instance.purchaseItemClick(product);
        SceneObject.FindAll<StringCallback>().ForEach(static callback => callback.SceneObject.DestroyNow());
        Assert.True(Click(Pay));
    }

    [Fact]
    public void A_purchase_paid_before_a_crash_is_granted_once_at_the_next_start()
    {
        string profile = Directory.CreateTempSubdirectory("morvane").FullName;
        int gold = 0;
        PlayOnMap(1500, profile, () => Do(() =>
        {
            gold = Record.payMoney;
            PayAndCrash(PurchaseItems.PayMoney005USD);
        }));
        Assert.Equal(gold, Record.payMoney);
        PlayOnMap(1500, profile, () => Record.payMoney != gold);
        int granted = Record.payMoney;
        PlayOnMap(1500, profile, DoNothing, DoNothing);
        Directory.Delete(profile, recursive: true);
        Assert.Equal(gold + Tables.configBasicGamePack.GetConfigByPaymentIdx((short)PurchaseItems.PayMoney005USD)!.value, granted);
        Assert.Equal(granted, Record.payMoney);
    }

    /// <summary>Each event sells its own skins, but under the same product ids.</summary>
    [Fact]
    public void A_paid_skin_is_granted_after_a_crash_even_in_another_event()
    {
        string profile = Directory.CreateTempSubdirectory("morvane").FullName;
        PlayOnMap(1500, profile, new GameOptions { Events = "ladder" }, () => Do(() => PayAndCrash(PurchaseItems.MemorialDay2017SkinOfficalP1)));
        PlayOnMap(1500, profile, new GameOptions { Events = "crates" }, static () => Game.HasSkin("P90", 5));
        Directory.Delete(profile, recursive: true);
    }

    [Fact]
    public void Without_a_payment_nothing_is_given() => PlayOnMap(1500, () => Do(() =>
    {
        Game.isUseCheat = true;             // only developers can choose how a payment fails
        int gold = Record.payMoney;
        foreach (string button in new[] { "Cancel", "Refuse", "Fail" })
        {
            PaymentController.instance.purchaseItemClick(PurchaseItems.PayMoney005USD);
            Assert.Equal("This is a test purchase. No money is charged.", GuiManager.instance.paymentWindow.lbNote.Text);
            Assert.True(Click("PaymentWindow(Clone)/Box/" + button));
            if (button != "Cancel")
                Assert.True(Click("PaymentWindow(Clone)/Box/Close"));
            Assert.False(GuiManager.instance.paymentWindow.SceneObject.ActiveSelf);
            Assert.Equal(gold, Record.payMoney);
        }
        Assert.Empty(PendingOrders.All);
    }));

    [Fact]
    public void A_cancelled_purchase_does_not_close_later_messages()
    {
        float noticeTime = 0;
        PlayOnMap(1500,
            () => Do(() => PaymentController.instance.purchaseItemClick(PurchaseItems.PayMoney005USD)),
            () => Click("PaymentWindow(Clone)/Box/Cancel"),
            () => Do(() =>
            {
                noticeTime = Clock.Time;
                QMessageBox.instance.ShowNotice("Something else");
            }),
            () => Clock.Time > noticeTime + 4 && Do(() => Assert.True(QMessageBox.instance.isMessageBoxShowing)));
    }

    [Fact]
    public void A_daily_pack_is_not_sold_again_while_it_owes_payments() => PlayOnMap(1500, () => Do(() =>
    {
        const int Daily = (int)PurchaseItems.PermanentDailyGold;
        PaymentController.instance.ApplyPurchaseItemText("r.undead.pdialygold");
        (Record.serverTimeStartDailyPacks[Daily], Record.localTimeStartDailyPacks[Daily]) = (0, 3);
        PaymentController.instance.purchaseItemClick(PurchaseItems.PermanentDailyGold);
        Assert.Equal(QUtil.ParseString(5170, 3), QMessageBox.instance.Caption);
        Assert.False(SceneObject.FindAll<PaymentWindow>().Exists(static window => window.SceneObject.ActiveSelf));
    }));

    [Fact]
    public void A_failed_save_is_reported_and_blocks_purchases()
    {
        string blocked = "";
        PlayOnMap(3000,
            () => Do(() => Directory.CreateDirectory(blocked = Path.Combine(Device.Folder, "preferences.new"))),
            () => Do(() => Record.payMoney++),
            () => QMessageBox.instance.isMessageBoxShowing && Do(() => Assert.Equal(QUtil.GetString(100703), QMessageBox.instance.Caption)),
            () => Do(QMessageBox.instance.OnBtnOK),
            () => Do(() => PaymentController.instance.purchaseItemClick(PurchaseItems.PayMoney005USD)),
            () => Do(() => Assert.Equal(QUtil.GetString(100705), QMessageBox.instance.Caption)),
            () => Do(() => Assert.False(Host.Current!.CanClose!())),
            () => Do(() => Assert.Equal(QUtil.GetString(100704), QMessageBox.instance.Caption)),
            () => Do(() => Assert.True(Host.Current!.CanClose!())),
            () => Do(() => Directory.Delete(blocked)),
            () => Do(() => Game.AskToExitGame()),
            () => Do(() => Assert.Equal(QUtil.GetString(3004), QMessageBox.instance.Caption)));
    }
}
