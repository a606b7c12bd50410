using LAdModule;
using Morvane.Engine;
using QProject;
using Xunit;
using static QProject.AdsManager;

namespace Morvane.Game.Tests.Services;

/// <summary>Tests when a video is offered, and which ads open by themselves.</summary>
public class AdsManagerTests : GameTest
{
    readonly AdsManager ads;

    public AdsManagerTests()
    {
        ads = AdsManager.instance;
        ads.Init();
    }

    [Fact]
    public void Video_limits_apply_per_day_or_per_run()
    {
        var watched = Record.dicVideoAdsInfo!;
        (watched.adsReSpawn, watched.adsWorldMap) = (5, 10);
        Assert.False(ads.IsLimitAds(MEDIATION_STATE.RESPAWN) || ads.IsLimitAds(MEDIATION_STATE.WORLDMAP));
        ReSetNewDay();
        Assert.Equal((false, true), (ads.IsLimitAds(MEDIATION_STATE.RESPAWN), ads.IsLimitAds(MEDIATION_STATE.WORLDMAP)));
        Game.SaveGameLocal();
        RestartGame();
        Assert.Equal(5, Record.dicVideoAdsInfo!.adsReSpawn);
        AdsManager.instance.Init();
        Assert.True(AdsManager.instance.IsLimitAds(MEDIATION_STATE.RESPAWN));
    }

    [Fact]
    public void A_lost_battle_offers_a_video_every_second_time_or_after_three_minutes()
    {
        List<bool> offers = [];
        for (int battle = 0; battle < 4; battle++)
        {
            ads.OnFailedBattle();
            offers.Add(ads.CanShowLoseBattleBonusVideo());
        }
        Assert.Equal([false, true, false, true], offers);
        RunFor(181, frameSeconds: 1);
        Assert.True(ads.CanShowLoseBattleBonusVideo());
    }

    [Fact]
    public void Interstitial_ads_respect_their_limits_and_spare_losers_and_buyers()
    {
        Record.curLevelBossMission = 2;             // new players see no ads
        Assert.False(ads.IsAvaiInterstitialAds());  // the default limits are 0
        foreach (var limit in ConfigManager.instance.configLimitAds.records)
            if ((LIMITADS)limit.adsLimitID is LIMITADS.INTERS_ADS_AMOUNT_PER_DAY or LIMITADS.INTERS_ADS_AMOUNT_PER_SESSION)
                limit.adsLimitValue = 2;
        Assert.True(ads.IsAvaiInterstitialAds());
        Show();
        Assert.Equal((1, false), (Record.intersAmountOfDay, ads.IsAvaiInterstitialAds()));
        RunFor(181, frameSeconds: 0.1f);
        Assert.True(ads.IsAvaiInterstitialAds());
        Game.purchasedCount = 1;
        Assert.False(ads.IsAvaiInterstitialAds());
        Game.purchasedCount = 0;
        Show();
        Assert.Equal(2, Record.intersAmountOfDay);

        void Show() => ads.Show("", MEDIATION_TYPE.INTERSTITIAL);
    }

    /// <param name="rule">Pairs of a probability in percent and an amount of gold.</param>
    [Theory]
    [InlineData(0, 2, 50, 2, 50, 4)]
    [InlineData(49, 2, 50, 2, 50, 4)]
    [InlineData(50, 4, 50, 2, 50, 4)]
    [InlineData(99, 7, 100, 7)]
    [InlineData(0, 1, 60, 2, 30, 4)]
    [InlineData(0, 1, 100)]
    public void Free_gold_is_drawn_by_the_servers_rule(int draw, int gold, params int[] rule)
    {
        ServerConfigManager.instance.freeGoldAdsRule = rule;
        Assert.Equal(gold, GuiWatchVideo2.GetFreeGoldAdsRule(draw));
    }

    [Fact]
    public void Players_without_ads_are_paid_immediately_and_then_have_to_wait()
    {
        Preferences.SetInt("NoAD", 1);
        PushDataManager.addConvertItem(new AdCoverParam(-1, 0, 2));
        Assert.True(ads.IsMediationAvaiable(MEDIATION_TYPE.REWARDED_VIDEO));
        int gold = Record.payMoney;
        ads.RequestVideo(MEDIATION_STATE.RESPAWN);
        Assert.Equal((gold + 100, false), (Record.payMoney, ads.IsMediationAvaiable(MEDIATION_TYPE.REWARDED_VIDEO)));
        ads.RequestVideo(MEDIATION_STATE.RESPAWN);
        Assert.Equal(gold + 100, Record.payMoney);
        for (int video = 0; video < 5; video++)
        {
            MyTools.ADGoldCDBegainTime = 0;         // ends the cooldown
            ads.RequestVideo(MEDIATION_STATE.RESPAWN);
        }
        Assert.Equal(gold + 300, Record.payMoney);      // with the same daily limit as for all players
    }
}
