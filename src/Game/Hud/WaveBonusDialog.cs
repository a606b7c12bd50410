using Morvane.Engine;

namespace QProject;

/// <summary>
/// The bonus for a block of waves in the endless mode: gold and cash the first time, later a prize at which a reel stops.
/// The prize is chosen at random and stored before the reel turns, which only shows it.
/// </summary>
public sealed partial class WaveBonusDialog : Component
{
    /// <summary>Target of the fade-in for a reel. Because it is above 1, the panel is fully visible early.</summary>
    const float ReelAlpha = 3.5f;

    const float FadeSeconds = 0.4f;

    /// <summary>Number of battles for which a player may have a lent boost before another prize is better.</summary>
    const int MaxLentBoosts = 2;

    /// <summary>The panels for the first time and for the reel.</summary>
    public SceneObject goRewardFirst, goRewardRandom;
    public Amount gold, cash;
    public Panel sheet;

    /// <summary>One for each prize, in their order.</summary>
    public SceneObject[] RewardRandomItems = [];

    [Runtime] public ConfigEndlessRewardRandomRecord? curReward;

    Tween? fade;

    protected override void OnCreated() => sheet.Alpha = 0;

    public void ShowWaveBonus(int wave, bool firsttime, int gold, int cash)
    {
        goRewardFirst.SetActive(firsttime);
        goRewardRandom.SetActive(!firsttime);
        if (firsttime)
            ShowFixedReward(gold, cash);
        else
            SelectPrize(wave);
        AlphaPopup(from: 0, firsttime ? 1 : ReelAlpha);
    }

    void ShowFixedReward(int goldAmount, int cashAmount)
    {
        gold.SceneObject.SetActive(goldAmount > 0);
        cash.SceneObject.SetActive(cashAmount > 0);
        gold.Text = QUtil.GetStringFormatNum(EndlessMode.CalculatePaidGold(goldAmount));
        cash.Text = QUtil.GetStringFormatNum(EndlessMode.CalculatePaidCash(cashAmount));
        if (goldAmount > 0)
            AddToResultReward(eTypeGiftReward.PayMoney, goldAmount);
        if (cashAmount > 0)
            AddToResultReward(eTypeGiftReward.GameMoney, cashAmount);
    }

    /// <summary>Chooses a random prize. The prizes for a wave are worse if it was reached before.</summary>
    void SelectPrize(int wave)
    {
        bool isNew = Record.CurrentBoxBonusEndlessWave < wave;
        if (isNew)
            Record.CurrentBoxBonusEndlessWave = wave;
        var prizes = isNew ? Tables.configEndlessRewardRandom : Tables.configEndlessRewardRandomOpt2;
        RandomReward(prizes, prizes.GetRewardRandomByGunId(FindBetterGun()));
    }

    /// <summary>Returns the equipped gun that is unlocked later in the game.</summary>
    static int FindBetterGun()
    {
        var (slots, weapons) = (Record.equipedItems, Tables.configItem);
        int first = slots.GetValueOrDefault(DataPlayerDefault.Default_SlotEqui1), second = slots.GetValueOrDefault(DataPlayerDefault.Default_SlotEqui2);
        return GetUnlockLevel(second) > GetUnlockLevel(first) ? second : first;

        int GetUnlockLevel(int gun) => weapons.GetLevelUnlockByID((GunInfos.GUNID)gun);
    }

    void RandomReward(ConfigEndlessRewardRandom table, List<ConfigEndlessRewardRandomRecord> prizes)
    {
        if (prizes.Count == 0)
            return;
        InitSlot(prizes);
        curReward = table.GetRandomRewardInList(prizes)!;
        if (prizes.Count > 1 && CheckHavePermanentBoost(curReward))
            curReward = prizes[1];                  // grenades
        Trace.Event("wave-bonus", $"prize={curReward.ItemName} number={curReward.Number}");
        AddToResultReward((eTypeGiftReward)curReward.IdItem, curReward.Number);
        StartRoutine(StartSpinning(SpinDelay));
    }

    /// <summary>Whether the player has so much of an unlimited boost that more of it would be worthless.</summary>
    static bool CheckHavePermanentBoost(ConfigEndlessRewardRandomRecord reward)
    {
        var (boost, boostType) = (eTypeGiftReward)reward.IdItem switch
        {
            eTypeGiftReward.NoReloadLimited => (BoostItems.NeverReload, eTypeBoost.NoReloadLimited),
            eTypeGiftReward.InfinityBulletLimited => (BoostItems.NoLimitBullet, eTypeBoost.InfityBulletLimited),
            _ => (BoostItems.None, default),
        };
        return boost != BoostItems.None && (Record.inventoryBoostItem.GetValueOrDefault((int)boost) > 0
            || Game.GetTimeOfTrialBoost(boost) + Battle.GetWaveRewardPermanentBoost((int)boostType) > MaxLentBoosts);
    }

    /// <summary>Stores a prize until the result screen pays it.</summary>
    static void AddToResultReward(eTypeGiftReward type, int number)
    {
        int amount = type == eTypeGiftReward.GameMoney ? number * Game.CashFactor : number;
        var reward = type switch
        {
            eTypeGiftReward.GameMoney => CreateReward(eTypeLuckyGift.GameMoney),
            eTypeGiftReward.PayMoney => CreateReward(eTypeLuckyGift.PayMoney),
            eTypeGiftReward.Grenades => CreateReward(eTypeLuckyGift.Consumable),
            eTypeGiftReward.AidKit => CreateReward(eTypeLuckyGift.Consumable, 1),
            eTypeGiftReward.InfinityBulletLimited => CreateReward(eTypeLuckyGift.Boost, (byte)eTypeBoost.InfityBulletLimited),
            eTypeGiftReward.NoReloadLimited => CreateReward(eTypeLuckyGift.Boost, (byte)eTypeBoost.NoReloadLimited),
            eTypeGiftReward.BoostDamage => CreateReward(eTypeLuckyGift.Boost, (byte)eTypeBoost.Damage),
            eTypeGiftReward.BoostCritical => CreateReward(eTypeLuckyGift.Boost, (byte)eTypeBoost.Critical),
            eTypeGiftReward.BoostFireRate => CreateReward(eTypeLuckyGift.Boost, (byte)eTypeBoost.FireRate),
            _ => null,
        };
        if (reward == null)
            return;
        Battle.AddTotalReward(reward);
        Battle.AddWaveReward(new ConfigLuckyMissionGiftRecord(reward));
        bool isMoney = type is eTypeGiftReward.GameMoney or eTypeGiftReward.PayMoney;
        Game.trackingManager.OrNull()?.LogFBMissionEndlessLuckyGift(Battle.GetCurrentWave() + 1, type == eTypeGiftReward.PayMoney ? number : 0,
            type == eTypeGiftReward.GameMoney ? number : 0, isMoney ? "" : $"{type}", isMoney ? -1 : number);

        ConfigLuckyMissionGiftRecord CreateReward(eTypeLuckyGift kind, byte value = 0) => new() { typeGift = kind, value = value, number = amount };
    }

    public void HideWaveBonus()
    {
        if (sheet.Alpha > 0)
            AlphaPopup(from: 1, to: 0);
    }

    void AlphaPopup(float from, float to)
    {
        fade?.Kill();
        fade = Tween.Value(from, to, FadeSeconds, alpha => sheet.Alpha = alpha).With(Ease.Linear).EndWith(this);
    }
}
