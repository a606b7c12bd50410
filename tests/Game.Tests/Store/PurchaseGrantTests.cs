using QProject;
using Xunit;

namespace Morvane.Game.Tests.Store;

/// <summary>Tests that purchased items are kept, however the game ends.</summary>
public class PurchaseGrantTests : GameTest
{
    const int Shotgun = 7, Rifle = 10;

    void Grant(string product)
    {
        PaymentController.instance.ApplyPurchaseItemText("r.undead." + product);
        Game.SaveGame();                            // as at the end of a frame
    }

    [Fact]
    public void An_owned_gun_keeps_its_upgrades_when_bought_again()
    {
        Record.inventory[Rifle] = 7;
        int bullets = Record.ammoInventory.GetValueOrDefault(Rifle);
        Grant("permanentpack10");
        RestartGame();
        Assert.Equal(7, Record.inventory[Rifle]);
        Assert.Equal(bullets + 1000, Record.ammoInventory[Rifle]);
    }

    [Fact]
    public void A_bought_skin_survives_a_crash()
    {
        Record.inventory[Shotgun] = 3;
        Grant("summer2017skin.p1");
        RestartGame();
        Assert.True(Record.gunSkinData["XM1014"].IsEnable(5));
        Assert.Equal(3, Record.inventory[Shotgun]);
    }

    [Fact]
    public void An_old_product_id_grants_the_number_of_tokens_that_the_event_shows()
    {
        EventStatics.iapInfos = [new EventBundleIAPInfo(124, "r.undead.toxic2017.p1", 0.99f, "TOKEN", 100)];
        Grant("toxic2017.p1");
        Assert.Equal(100, Record.lazyEventTokens);
    }

    [Theory]
    [InlineData("TOKEN", "WEEKLY_EVENT")]
    [InlineData("EVT_POINT_F1", "CROSSBOW_EVENT")]
    public void Purchased_tokens_are_reported_like_earned_ones(string contents, string @event)
    {
        EventStatics.iapInfos = [new EventBundleIAPInfo(191, "r.undead.monkeyevent.p1", 0.99f, contents, 100)];
        Grant("monkeyevent.p1");
        var report = Assert.Single(ReportLog.Latest, static report => report.Name == "LazyEvent ReceiveTokens");
        Assert.Contains($"\"EventType\":\"{@event}\"", $"{report}");
        Assert.Contains("\"TokenReceived\":100,\"TokenReceivedFrom\":\"IAPSHOP\"", $"{report}");
    }

    [Fact]
    public void A_purchase_updates_limits_days_and_the_piggy_bank()
    {
        const int Daily = (int)PurchaseItems.PermanentDailyGold;
        Grant("pdialygold");
        Record.localTimeStartDailyPacks[Daily] = 3;
        Grant("pdialygold");
        Assert.Equal((2, 7L), (Record.boughtLimitedPacks[Daily], Record.localTimeStartDailyPacks[Daily]));

        Record.piggyBank_CurStep = 4;
        Grant("piggybank1");
        Assert.Equal((2, 0), (Record.piggyBank_PigLevel, Record.piggyBank_CurStep));

        Grant("specialoffer.small.01");
        Assert.Equal((true, false), (Record.isBoughtCurrentSpeicalOfferPack1, Record.isBoughtCurrentSpeicalOfferPack2));

        Grant("permanentpack10");
        var pack = ConfigManager.instance.configRecommendPack_Permanent.records.Find(pack => pack.purchaseId == (int)PurchaseItems.PermanentPack10)!;
        Assert.True(Game.IsBoughtPackInPromoType(pack.promoType, pack.index, (int)RecommendPackMng.TYPE.PERMANENT));
    }

    [Fact]
    public void A_special_offer_that_has_expired_is_still_granted()
    {
        int gold = Record.payMoney;
        Grant("specialoffer.small.03");
        Assert.True(Record.payMoney > gold);
    }

    [Fact]
    public void Unknown_products_do_not_affect_the_purchase_count()
    {
        Grant("unknown");
        Grant("002paymoney");
        Assert.Equal(1, Record.lifeIAPCounter);
    }

    [Fact]
    public void A_purchase_with_a_receipt_is_also_reported_as_business()
    {
        PaymentController.instance.ApplyPurchaseItem(new PurchasedItem("r.undead.cashpack.appleappstore", "no receipt"));
        Assert.Contains(ReportLog.Latest,
            static report => $"{report}".Contains(
                """{"currency":"USD","amount":999,"itemType":"CASHPACK","itemId":"r.undead.cashpack",""", StringComparison.Ordinal));
        Assert.Equal("r.undead.cashpack.appleappstore;", Game.prevPurchased);
    }

    [Fact]
    public void The_first_purchase_bonus_is_paid_once()
    {
        Game.firstPurchasePack = new PromoPack { goldAmount = 200 };
        int gold = Record.payMoney;
        Grant("combopack0");
        Grant("combopack0");
        Assert.Equal(gold + 200, Record.payMoney);
    }
}
