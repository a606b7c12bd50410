using Morvane.Engine;

namespace QProject;

/// <summary>
/// Some battles are followed by the offer of a video, which pays gold as everywhere. What a video of the mediation pays in its place is
/// here, too: a multiple of the reward, or something for the way home.
/// </summary>
public sealed partial class ControlResult
{
    const int Percent = 100;

    /// <summary>Seconds from the offer to the way out, and from the end of a video to its reward.</summary>
    const float Pause = 0.5f;

    public EndBattleVideoAdsPopup endBattleVideoPopup;

    /// <summary>For reports: what the last video has paid.</summary>
    [Runtime] public double convertRewardToRealMoney;

    /// <summary>What a lost battle pays for a video.</summary>
    List<ConfigLuckyMissionGiftRecord> consolation = [];

    static void TellAds()
    {
        var ads = AdsManager.instance;
        if (!Settlement.IsWon && Game.Mode.IsCampaign)
            ads.OnFailedBattle();
        ads.Fetch(AdsManager.MEDIATION_TYPE.INTERSTITIAL, AdsManager.MEDIATION_STATE.WINGAME);
        (ads.isShowInterstitial, ads.isWinBattle) = (true, Game.IsWin);
        Game.needIgnoredNextAds = false;
    }

    /// <summary>Plans the offer, if there is to be one, for so many seconds later. Answers when the way out may come then.</summary>
    float? PlanVideo(BattleConfig battle, float after)
    {
        var ads = AdsManager.instance;
        bool isWon = Game.IsWin;
        if (PiggyBankUI.WillAsk || !Game.Mode.OffersVideo(isWon) || battle.bossID != 0 || !HaveVideoForDoubelReward(isWon) || !(isWon || ads.CanShowLoseBattleBonusVideo()))
            return null;
        if (isWon)
            ads.GetRewardConefficient();
        else
            consolation = Console(battle);
        if (EndBattleVideoAdsPopup.IsWantedToday)
            StartRoutine(ShowVideoBtn(after, isWon));
        return after + Pause;
    }

    static bool HaveVideoForDoubelReward(bool win) => AdsManager.instance.IsVideoAdsAvailable(AdsManager.MEDIATION_TYPE.REWARDED_VIDEO,
        win ? AdsManager.MEDIATION_STATE.WINGAME : AdsManager.MEDIATION_STATE.FAILEDBATTLE);

    static List<ConfigLuckyMissionGiftRecord> Console(BattleConfig battle) =>
    [
        Settlement.Money(eTypeLuckyGift.GameMoney, battle.gamemoney * AdsManager.SHOW_ADS_FAILED_BATTLE_RATE_OF_CASH / Percent),
        Settlement.Money(eTypeLuckyGift.PayMoney, QSystem.random.Next(0, Percent) < AdsManager.SHOW_ADS_FAILED_BATTLE_RATE_OF_GOLD ? battle.paymoney : 0),
    ];

    IEnumerator<Wait> ShowVideoBtn(float time, bool isWon)
    {
        yield return Wait.Seconds(time);
        endBattleVideoPopup.Show(isWon);
    }

    /// <summary>Adds as much to everything won as the factor says.</summary>
    public void DoubleReward() => StartRoutine(GiveRewardForWatchingVideo([.. settlement.Paid
        .Where(static reward => reward.typeGift is not (eTypeLuckyGift.SpecialWeaponEventScore or eTypeLuckyGift.CrossbowPiece or eTypeLuckyGift.CrossbowArrow))
        .Select(static reward => new ConfigLuckyMissionGiftRecord(reward) { number = reward.number * (AdsManager.instance.adsRewardConefficient - 1) })]));

    public void GiveRewardVideoAdsFailedBattle() => StartRoutine(GiveRewardForWatchingVideo(consolation));

    IEnumerator<Wait> GiveRewardForWatchingVideo(List<ConfigLuckyMissionGiftRecord> extra)
    {
        yield return Wait.Seconds(Pause);
        Game.Give(extra.Where(static reward => reward.number > 0).Select(RewardCodes.FromBattle).OfType<Reward>(), "video", isShown: false);
        convertRewardToRealMoney = extra.Sum(WorthOf);
        ShowTotal([.. settlement.Paid.Concat(extra).GroupBy(static reward => (reward.typeGift, reward.value))
            .Select(static same => new ConfigLuckyMissionGiftRecord(same.First()) { number = same.Sum(static reward => reward.number) })
            .Where(static reward => reward.number > 0)]);
    }

    static double WorthOf(ConfigLuckyMissionGiftRecord reward) => reward.typeGift switch
    {
        eTypeLuckyGift.GameMoney => TrackingManager.convertVirtualItemToRealMoney(reward.number, 100000),
        eTypeLuckyGift.PayMoney => TrackingManager.convertVirtualItemToRealMoney(reward.number, 100),
        eTypeLuckyGift.Consumable => TrackingManager.convertVirtualItemToRealMoney(reward.number, 20),
        _ => 0,
    };
}
