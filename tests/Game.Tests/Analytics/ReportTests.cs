using System.Globalization;
using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Analytics;

/// <summary>Tests the rules by which reports omit or change values.</summary>
public class ReportTests : GameTest
{
    const string Pack100 = "r.undead.100paymoney", Pack50 = "r.undead.050paymoney", Pack2 = "r.undead.002paymoney";

    TrackingManager Tracking => Game.trackingManager!;

    static Report Last => ReportLog.Latest.Last();

    static object? GetValue(string key) => Last.Values.First(entry => entry.Key == key).Value;

    [Theory]
    [InlineData("UpgradeArmor", 1500, 1500, 0)]
    [InlineData("UpgradeArmor", 1501, 0, 1501)]
    [InlineData("Casino", 4, 0, 4)]
    [InlineData("Revive", 100, 100, 0)]
    [InlineData("Boost", 30000, 30000, 0)]
    public void Spending_more_gold_than_anything_costs_counts_as_cheating(string group, int price, int counted, int cheat)
    {
        Game.isSpentGoldSuccess = true;
        Tracking.SpentGold(group, "x", price);
        Assert.Equal((counted, cheat, cheat > 0 ? 1 : 0, (float?)counted),
            (GetValue("SpentValue"), GetValue("CheatValue"), GetValue("IsCheatUser"), Last.ValueToSum));
        Assert.False(Game.isSpentGoldSuccess);
    }

    [Theory]
    [InlineData(TrackingManager.GoldReceivedSource.CASINO, 101, "CASINO", true)]
    [InlineData(TrackingManager.GoldReceivedSource.NORMAL_MISSION_LOSE, 1000, "NORMAL_MISSION_WIN", false)]
    [InlineData(TrackingManager.GoldReceivedSource.WATCH_VIDEOS, 5, "DAILY_QUEST", false)]
    public void Received_gold_is_reported_with_its_source_and_whether_it_is_plausible(
        TrackingManager.GoldReceivedSource source, int amount, string name, bool isCheat)
    {
        Tracking.LogFBReceiveGold(source, amount);
        Assert.Equal((name, amount, isCheat), (GetValue("ReceiveSource"), GetValue("ReceiveValue"), GetValue("MaybeCheatUser")));
    }

    [Theory]
    [InlineData(100, "", -1, 100, "NoGift", 0)]
    [InlineData(101, "", 3, 0, "", 3)]
    [InlineData(-5, "Grenades", -1, 0, "Grenades", -1)]
    public void A_lucky_gift_is_reported_only_with_plausible_contents(int gold, string item, int amount, int counted, string reportedItem, int reportedAmount)
    {
        Tracking.LogFBMissionEndlessLuckyGift(3, gold, 0, item, amount);
        Assert.Equal((counted, reportedItem, reportedAmount, (float?)counted),
            (GetValue("PayMoneyReceiveFilter"), GetValue("ItemID"), GetValue("ItemValue"), Last.ValueToSum));
    }

    /// <summary>The reports sent for each purchase, and after which of them tracking stops.</summary>
    [Theory]
    [InlineData(new[] { Pack2, Pack2, Pack2, Pack2 }, "First payment,Second payment,Third payment,Payment", false)]
    [InlineData(new[] { Pack100, Pack2 }, "First payment", true)]
    [InlineData(new[] { Pack2, Pack100, Pack50, Pack2 }, "First payment,Second payment,Third payment", true)]
    [InlineData(new[] { Pack2, Pack100, Pack100, Pack2 }, "First payment,Second payment,Third payment", true)]
    public void Tracking_stops_for_players_who_buy_many_of_the_largest_packs(string[] products, string names, bool isStopped)
    {
        foreach (string product in products)
        {
            Game.purchasedCount++;
            Tracking.EndIAPSession(TrackingManager.PurchaseResult.SUCCEEDED, product, null, TrackingManager.PaymentStore.GOOGLE_PLAY);
        }
        Assert.Equal(names, string.Join(',', ReportLog.Latest.Select(report => report.Name).Where(name => name.EndsWith("ayment"))));
        Assert.Equal(isStopped, Record.skipTracking);
        Gameplay.instance.currBattle = new BattleConfig();
        Tracking.EndMission(TrackingManager.BattleResult.WON);
        Assert.Equal(!isStopped, ReportLog.Latest.Any(static report => report.Name == "End Battle"));
    }

    [Fact]
    public void A_payment_is_also_reported_as_a_single_text()
    {
        Game.purchasedCount = 1;
        (Record.purchasedMoney, Record.payMoney) = (1.99f, 70);
        Tracking.EndIAPSession(TrackingManager.PurchaseResult.SUCCEEDED, Pack2, null, TrackingManager.PaymentStore.GOOGLE_PLAY);
        Assert.Equal(1.99f, Last.ValueToSum);
        Assert.StartsWith(Pack2 + "|1.99|1|0|0|1|1.99|1|USER_TYPE_FREE|70|", (string)GetValue("Data")!);
    }

    [Fact]
    public void A_download_is_reported_once_with_its_duration()
    {
        Tracking.LogFBGameTimeEndDownloadCDN("EVENT_BUNDLE", isError: false, "");
        Assert.Empty(ReportLog.Latest);
        Tracking.LogFBGameTimeBeginDownloadCDN("EVENT_BUNDLE");
        Tracking.LogFBGameTimeBeginDownloadCDN("EVENT_BUNDLE");
        Assert.Single(ReportLog.Latest);
        RunFor(2.5f, frameSeconds: 0.1f);
        Tracking.LogFBGameTimeEndDownloadCDN("EVENT_BUNDLE", isError: true, "GameManualStopDownload");
        Assert.Equal((2.5f, "Error"), (MathF.Round((float)GetValue("DeltaTime")!, 3), GetValue("IsError")));
    }

    [Fact]
    public void A_day_after_the_first_session_the_count_restarts_with_each_session()
    {
        Game.IncreaseTrackingSessionPerDay(1);
        Game.trk_timeSpanToEnterGame -= TimeSpan.FromHours(23).Ticks;
        Game.IncreaseTrackingSessionPerDay(1);
        Assert.Equal(2, Game.trk_totalSessionPerDay);
        Game.trk_timeSpanToEnterGame -= TimeSpan.FromHours(2).Ticks;
        Game.IncreaseTrackingSessionPerDay(1);
        Game.IncreaseTrackingSessionPerDay(1);
        Assert.Equal(1, Game.trk_totalSessionPerDay);
    }

    [Theory]
    [InlineData("th-TH")]
    [InlineData("tr-TR")]
    [InlineData("de-DE")]
    public void Reports_are_the_same_in_every_culture(string region)
    {
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo(region);
        Record.purchasedMoney = 1234.5f;
        Tracking.LogFBWeeklyEventReceiveTokens(-5, TrackingManager.TOKEN_RECEIVESOURCE.BATTLE);
        Assert.Equal("2026/01/01 00:00:00", GetValue("TokenReceivedTime"));
        Tracking.TrackingAds("I", "i", "", "", 1, 8, "", -1);
        Assert.Equal("""{"time":0,"channel":"Social","name":"Game Ads","value":125,"with":{"UserLevel":1,"Format":"I","VideoAdsWathecCounter":0,"Features":"i","Placement":"","Reward":"","EstValue":"125","Provider":"","UserValue":1234.5,"PaidTimes":0,"UserType":"USER_TYPE_FREE"}}""", $"{Last}");
        AppsflyerEventTracking.TrackEventBuyGun("AK", 499, PriceType.PriceCanNotBuy, "Pack", "p", issaleoff: false);
        Assert.Equal(("4.99", "$", "Pack"), (GetValue("qx_price"), GetValue("qx_price_type"), GetValue("qx_gun_source")));
    }

    [Fact]
    public void Only_the_latest_reports_are_kept()
    {
        for (int i = 0; i < ReportLog.Size + 10; i++)
            Tracking.ShowPromoPack(i);
        Assert.Equal(ReportLog.Size, ReportLog.Latest.Count);
        Assert.Equal(10, ReportLog.Latest.First().Values.First().Value);
    }
}
