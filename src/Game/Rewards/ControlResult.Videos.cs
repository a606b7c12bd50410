using Morvane.Engine;

namespace QProject;

// The offer to watch a video after some battles. The publisher's videos pay their gold themselves. Videos of the ad
// mediation are paid here: with a multiple of the battle's reward, or with a consolation after a defeat.
public sealed partial class ControlResult
{
    const int Percent = 100;

    /// <summary>Seconds between the offer and the exit button, and between the end of a video and its reward.</summary>
    const float PauseSeconds = 0.5f;

    public EndBattleVideoAdsPopup endBattleVideoPopup;

    /// <summary>Value of the last video's reward in real money, for reports.</summary>
    [Runtime] public double convertRewardToRealMoney;

    /// <summary>Rewards for a video after a defeat.</summary>
    List<ConfigLuckyMissionGiftRecord> consolation = [];

    static void PrepareAds()
    {
        var ads = AdsManager.instance;
        if (!Settlement.IsWon && Game.Mode.IsCampaign)
            ads.OnFailedBattle();
        ads.Fetch(AdsManager.MEDIATION_TYPE.INTERSTITIAL, AdsManager.MEDIATION_STATE.WINGAME);
        (ads.isShowInterstitial, ads.isWinBattle) = (true, Game.IsWin);
        Game.needIgnoredNextAds = false;
    }

    /// <summary>
    /// Schedules the offer of a video after a delay in seconds, unless the player has disabled it for today. Returns the
    /// delay of the exit button; null if this battle has no offer.
    /// </summary>
    float? ScheduleVideoOffer(BattleConfig battle, float delay)
    {
        var ads = AdsManager.instance;
        bool isWon = Game.IsWin;
        if (PiggyBankUI.WillShowPopup || !Game.Mode.ShouldOfferVideo(isWon) || battle.bossID != 0
            || !HaveVideoForDoubelReward(isWon) || !(isWon || ads.CanShowLoseBattleBonusVideo()))
            return null;
        if (isWon)
            ads.GetRewardConefficient();
        else
            consolation = CreateConsolation(battle);
        if (EndBattleVideoAdsPopup.IsEnabledToday)
            StartRoutine(ShowVideoBtn(delay, isWon));
        return delay + PauseSeconds;
    }

    static bool HaveVideoForDoubelReward(bool win) => AdsManager.instance.IsVideoAdsAvailable(AdsManager.MEDIATION_TYPE.REWARDED_VIDEO,
        win ? AdsManager.MEDIATION_STATE.WINGAME : AdsManager.MEDIATION_STATE.FAILEDBATTLE);

    static List<ConfigLuckyMissionGiftRecord> CreateConsolation(BattleConfig battle) =>
    [
        Settlement.CreateMoney(eTypeLuckyGift.GameMoney, battle.gamemoney * AdsManager.SHOW_ADS_FAILED_BATTLE_RATE_OF_CASH / Percent),
        Settlement.CreateMoney(eTypeLuckyGift.PayMoney, QSystem.random.Next(0, Percent) < AdsManager.SHOW_ADS_FAILED_BATTLE_RATE_OF_GOLD ? battle.paymoney : 0),
    ];

    IEnumerator<Wait> ShowVideoBtn(float time, bool isWon)
    {
        yield return Wait.Seconds(time);
        endBattleVideoPopup.Show(isWon);
    }

    /// <summary>Multiplies the rewards by the factor of the video.</summary>
    public void DoubleReward() => StartRoutine(GiveRewardForWatchingVideo([.. settlement.Paid
        .Where(static reward => reward.typeGift is not (eTypeLuckyGift.SpecialWeaponEventScore or eTypeLuckyGift.CrossbowPiece or eTypeLuckyGift.CrossbowArrow))
        .Select(static reward => new ConfigLuckyMissionGiftRecord(reward) { number = reward.number * (AdsManager.instance.adsRewardConefficient - 1) })]));

    public void GiveRewardVideoAdsFailedBattle() => StartRoutine(GiveRewardForWatchingVideo(consolation));

    IEnumerator<Wait> GiveRewardForWatchingVideo(List<ConfigLuckyMissionGiftRecord> extra)
    {
        yield return Wait.Seconds(PauseSeconds);
        Game.Grant(extra.Where(static reward => reward.number > 0).Select(RewardCodes.FromBattle).OfType<Reward>(), "video", isShown: false);
        convertRewardToRealMoney = extra.Sum(GetRealMoneyValue);
        ShowTotal([.. settlement.Paid.Concat(extra).GroupBy(static reward => (reward.typeGift, reward.value))
            .Select(static group => new ConfigLuckyMissionGiftRecord(group.First()) { number = group.Sum(static reward => reward.number) })
            .Where(static reward => reward.number > 0)]);
    }

    /// <summary>
    /// Returns the value of a reward in real money. The numbers below are the amounts that are worth 1000 units of it.
    /// </summary>
    static double GetRealMoneyValue(ConfigLuckyMissionGiftRecord reward) => reward.typeGift switch
    {
        eTypeLuckyGift.GameMoney => TrackingManager.convertVirtualItemToRealMoney(reward.number, 100000),
        eTypeLuckyGift.PayMoney => TrackingManager.convertVirtualItemToRealMoney(reward.number, 100),
        eTypeLuckyGift.Consumable => TrackingManager.convertVirtualItemToRealMoney(reward.number, 20),
        _ => 0,
    };
}
