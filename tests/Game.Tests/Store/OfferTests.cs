using Morvane.Engine;
using QProject;
using Xunit;
using static QProject.RecommendPackMng;

namespace Morvane.Game.Tests.Store;

/// <summary>Tests which offers the player sees, and which ones follow them.</summary>
public sealed class OfferTests : GameTest
{
    List<RecommendPackID> GetOffers(TYPE kind) => Game.recommendPackManager.GetRecommendPack().FindAll(offer => offer.type == kind);

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void A_starter_offer_is_available_until_its_last_moment(long ticksTooLate, bool isAvailable)
    {
        var offer = ConfigManager.instance.configRecommend_Starter.records[0];
        Record.lastTimeOpenPromoPack = Clock.LocalNow.Ticks - offer.lifeTime * TimeSpan.TicksPerSecond - ticksTooLate;
        Assert.Equal(isAvailable, GetOffers(TYPE.STARTER).Count == 1);
    }

    [Fact]
    public void Bought_or_owned_items_are_not_offered_again()
    {
        var tables = GetConfigRecommendSet(TYPE.PERMANENT)!;
        var withGun = GetOffers(TYPE.PERMANENT).Find(offer => GetGunIDFromPack(offer.packID, TYPE.PERMANENT).Count > 0)!;
        var bought = GetOffers(TYPE.PERMANENT).Find(offer => offer != withGun && tables.GetPacks(offer.packID)[0].buyTimes > 0)!;
        foreach (int gun in GetGunIDFromPack(withGun.packID, TYPE.PERMANENT))
            Game.InventoryUpdate(gun, 0);
        Game.recommendPackManager.OnPurchased(bought.packID, tables.GetPacks(bought.packID)[0].index, TYPE.PERMANENT, isForSpecialOffer: false);
        Assert.DoesNotContain(withGun, GetOffers(TYPE.PERMANENT));
        Assert.DoesNotContain(bought, GetOffers(TYPE.PERMANENT));
    }

    /// <summary>An update may insert a new pack between packs that saves refer to.</summary>
    [Fact]
    public void Offers_are_identified_by_id_not_by_position()
    {
        var (starters, packs) = (ConfigManager.instance.configRecommend_Starter, GetConfigRecommendSet(TYPE.PERMANENT)!.Packs);
        var guns = GetOffers(TYPE.PERMANENT).ConvertAll(static offer => string.Join(' ', GetGunIDFromPack(offer.packID, TYPE.PERMANENT)));
        Record.curPromo = 5;
        starters.records.RemoveAt(2);
        starters.records.Reverse();
        packs.records.Reverse();
        Assert.Equal(guns, GetOffers(TYPE.PERMANENT).ConvertAll(static offer => string.Join(' ', GetGunIDFromPack(offer.packID, TYPE.PERMANENT))));
        Assert.Equal(5, Record.curPromo);
        Record.curPromo = 99;
        Assert.Equal(0, Record.curPromo);
    }

    [Fact]
    public void Packs_are_skipped_for_owned_guns_but_not_for_money_and_supplies()
    {
        var tables = GetConfigRecommendSet(TYPE.PERMANENT)!;
        var supplies = tables.Packs.records.Find(static pack => pack.purchaseId == (int)PurchaseItems.PermanentSupply)!;
        var gun = tables.Packs.records.Find(pack => tables.GetItems(pack).Exists(static item => item.type == "GUN"))!;
        Assert.False(Game.canSkipPromoPack(supplies, tables.Items));
        Assert.False(Game.canSkipPromoPack(gun, tables.Items));
        Game.InventoryUpdate(Game.GetGunID(tables.GetItems(gun).Find(static item => item.type == "GUN")!.item), 0);
        Assert.True(Game.canSkipPromoPack(gun, tables.Items));
    }

    /// <summary>Otherwise consumable items would bring a pack back to players who own its gun.</summary>
    [Fact]
    public void No_pack_combines_guns_or_skins_with_consumable_boosts() => Assert.DoesNotContain(
        from kind in Enum.GetValues<TYPE>()
        let tables = GetConfigRecommendSet(kind)
        where tables != null
        from pack in tables.Packs.records
        select tables.GetItems(pack),
        static items => items.Exists(static item => item.type is "GUN" or "SKIN" or "EQUIPMENT")
            && items.Exists(static item => item.type == "BOOST" && !QSystem.ParseBoost(item.item).IsLendable()));

    [Fact]
    public void The_offer_card_on_the_map_shows_only_offers_with_new_items()
    {
        var card = new SceneObject("Card");
        var map = new SceneObject("Map").AddComponent<ControlMap2D>();
        (map.recommendPackBtn, map.recommendPackIcon, map.rightButtons) = (card, card.AddComponent<Sprite>(), card.AddComponent<Grid>());
        map.saleofPackButton = new SceneObject("Sale");
        var server = ServerConfigManager.instance;
        (Record.curPromo, server.hasSpecialOfferForm2FromServer) = (-1, true);
        (server.beginSpecialOfferForm2Timer, server.specialOfferForm2RemainTimeInMilliseconds) = (Clock.LocalNow, 7_200_000);
        Assert.Equal((true, "P90_5"), Shown());
        Game.UnlockGunByEvent(Game.GetGunID("P90"), 5);
        Assert.Equal((true, "AC12_6"), Shown());
        Game.UnlockGunByEvent(Game.GetGunID("AC12"), 6);
        Assert.False(Shown().IsVisible);

        (bool IsVisible, string Icon) Shown()
        {
            map.CheckRecommendPackBtn();
            return (card.ActiveSelf, map.recommendPackIcon.SpriteName);
        }
    }

    [Fact]
    public void Skins_without_their_guns_are_offered_to_owners_of_one_of_them()
    {
        Game.level = 30;
        Assert.Empty(GetOffers(TYPE.CHALLENGE));
        Game.InventoryUpdate(Game.GetGunID("AC12"), 0);
        Assert.Single(GetOffers(TYPE.CHALLENGE));
    }

    [Theory]
    [InlineData(new int[] { 2, 1, 10 }, 0)]
    [InlineData(new int[] { 15 }, 1)]
    [InlineData(new int[] { 16, 18 }, 7)]
    [InlineData(new int[] { 18 }, 0)]
    public void The_strongest_gun_determines_the_special_cash_offer(int[] guns, int offer)
    {
        Record.inventory.Clear();
        foreach (int gun in guns)
            Game.InventoryUpdate(gun, 0);
        Assert.Equal(offer, Game.GetCashOfferTypeForStrongestGunInStock());
    }

    [Fact]
    public void The_special_cash_offer_expires_on_time()
    {
        long lifeTicks = ConfigManager.instance.configSuggestionCash.GetConfigById(0)!.lifeTime * TimeSpan.TicksPerSecond;
        (Record.curIdSpecialCashPackByGun, Record.lastTimeOpenSpecialCashPack) = (4, Clock.LocalNow.Ticks - lifeTicks + 1);
        Assert.Equal([new(TYPE.SPEICAL_CASH, 4)], Game.GetSpecialCashPackFromUserData());
        Record.lastTimeOpenSpecialCashPack--;
        Assert.Empty(Game.GetSpecialCashPackFromUserData());
    }

    [Theory]
    [InlineData(7, 1, true)]      // bought today
    [InlineData(7, 0, false)]
    [InlineData(0, 0, false)]     // all payments made
    public void A_daily_pack_pays_once_a_day_until_it_is_empty(int remainingPayments, int daysAgo, bool isDue)
    {
        const int Pack = (int)PurchaseItems.DailyGoldPack;
        Record.localTimeStartDailyPacks[Pack] = remainingPayments;
        Record.localTimeLastDailyPacks[Pack] = Clock.LocalNow.Date.AddDays(-daysAgo).ToFileTime();
        Record.serverTimeStartDailyPacks[Pack] = Clock.LocalNow.ToFileTime();
        Assert.Equal(isDue, DialogDailyPack.FindDuePacks().Count == 1);
    }
}
