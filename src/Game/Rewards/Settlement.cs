using Morvane.Engine;

namespace QProject;

/// <summary>
/// What the end of a battle pays and changes. It is computed once, and saved as a whole. The result screen shows it, and
/// then pays it. If the game ends before that, it is paid at the next start.
/// </summary>
public sealed partial class Settlement
{
    /// <summary>Whether the battle was won. Always true in modes without a defeat.</summary>
    public static bool IsWon => Game.IsWin || !Game.Mode.CanBeLost(Battle);

    /// <summary>Cash that the battle itself pays, in addition to what was won in it.</summary>
    public int MissionCash { get; private set; }

    /// <summary>Gold that the battle itself pays.</summary>
    public int MissionGold { get; private set; }

    /// <summary>Lucky extras. The result screen lists them with the collected items.</summary>
    public List<ConfigLuckyMissionGiftRecord> LuckyExtras { get; private init; } = [];

    /// <summary>All paid rewards, the rarer kinds first.</summary>
    public List<ConfigLuckyMissionGiftRecord> Paid { get; private set; } = [];

    public bool IsPaid { get; private set; }

    Settlement() { }

    /// <summary>
    /// Counts the last kills, adds the pay of the battle and the lucky extras, and saves everything as pending.
    /// </summary>
    public static Settlement SettleBattle()
    {
        CountLastKills();
        var settlement = new Settlement { LuckyExtras = Tables.configLuckyMissionGift.GetRandomListLuckyMissionGift() };
        if (Game.Mode.HasBattleReward && Battle.currBattle is { } battle)
        {
            settlement.MissionCash = ReduceIfLost(battle.gamemoney * Game.CashFactor);
            Battle.AddTotalReward(CreateMoney(eTypeLuckyGift.GameMoney, settlement.MissionCash));
            settlement.MissionGold = ReduceIfLost(battle.paymoney);
            Battle.AddTotalReward(CreateMoney(eTypeLuckyGift.PayMoney, settlement.MissionGold));
        }
        if (Game.IsWin && Game.Mode is ChallengeMode)
            Battle.AddTotalReward(new() { typeGift = eTypeLuckyGift.Piece, number = Game.GetCurPieceNum(Game.curChallengeDiffSelect) });
        // Lucky extras only increase rewards of the same kind. Other extras are neither paid nor listed.
        foreach (var reward in Battle.totalReward ?? [])
            reward.number += settlement.LuckyExtras
                .Where(extra => extra.typeGift == reward.typeGift && extra.value == reward.value)
                .Sum(static extra => extra.number);
        Game.Mode.ApplyResult();
        CountBattle();
        settlement.SavePendingReward();
        Game.isResultComputed = true;
        return settlement;
    }

    static void CountLastKills()
    {
        Gameplay.ProcessPendingHits();
        Screens.comboController.OrNull()?.combo.OrNull()?.EndCombo();
        BattleScreen?.CountLastKills();
        Screens.giftController.OrNull()?.gift.OrNull()?.PayRemainingGifts();
    }

    /// <summary>Saves everything that was won as pending. Called again if more is added later.</summary>
    public void SavePendingReward()
    {
        Battle.totalReward?.Sort(static (first, second) => second.typeGift.CompareTo(first.typeGift));
        Paid = [.. (Battle.totalReward ?? []).Select(GetPaidReward).Where(static reward => reward.number > 0)];
        Game.SavePendingBattleReward(Paid);
    }

    /// <summary>
    /// Called when a block of an endless run has ended. Saves what was won so far as
    /// pending, so that it is paid even if the game ends.
    /// </summary>
    public static void SecureRunRewards()
    {
        ControlResult.SaveEndlessBonusWave();
        Game.SavePendingBattleReward((Battle.totalReward ?? []).Select(GetPaidReward));
    }

    /// <param name="isEndlessMission">Whether the mode is endless, for reports.</param>
    public void Pay(bool isEndlessMission)
    {
        IsPaid = true;
        Game.PayBattle(Paid);
        ControlResult.gunpiece += Paid.Where(static reward => reward.typeGift == eTypeLuckyGift.Piece).Sum(static reward => reward.number);
        foreach (var reward in Paid)
            Report(reward, isEndlessMission);
    }

    public static ConfigLuckyMissionGiftRecord CreateMoney(eTypeLuckyGift kind, int amount) => new() { typeGift = kind, number = amount };

    public static ConfigLuckyMissionGiftRecord GetPaidReward(ConfigLuckyMissionGiftRecord reward) =>
        new(reward) { number = Game.PaidAmount(reward, Game.IsWin) };

    /// <summary>
    /// Returns how much of a mission's pay remains. After a defeat this depends on the number of kills, and on
    /// <see cref="DataPlayerDefault.Default_PercentGetMoneyLose"/>.
    /// </summary>
    static int ReduceIfLost(int amount) => IsWon ? amount
        : Battle.totalZombie == 0 ? 0
        : (int)((long)amount * ControlResult.zombieKilled * DataPlayerDefault.Default_PercentGetMoneyLose / (Battle.totalZombie * 100L));

    static void Report(ConfigLuckyMissionGiftRecord paid, bool isEndlessMission)
    {
        if (Game.trackingManager.OrNull() is not { } tracking)
            return;
        switch (paid.typeGift)
        {
            case eTypeLuckyGift.PayMoney:
                tracking.LogFBReceiveGold(isEndlessMission
                    ? TrackingManager.GoldReceivedSource.ENDLESS_MISSION
                    : TrackingManager.GoldReceivedSource.NORMAL_MISSION_WIN, paid.number);
                break;
            case eTypeLuckyGift.Event when Server.isSpecEventValid:         // otherwise it is an item of the exchange
                tracking.LogFBWeeklyEventReceiveTokens(paid.number, TrackingManager.TOKEN_RECEIVESOURCE.BATTLE);
                break;
            case eTypeLuckyGift.SpecialWeaponEventScore:
                tracking.LogFBCrossbowEventReceiveTokens(EventGunTrial.curEventWeek, paid.number, TrackingManager.TOKEN_RECEIVESOURCE.BATTLE);
                Gameplay.ReportMiniGame(paid.number);
                break;
            case eTypeLuckyGift.Piece when Game.currentSkinRecord is { } skin && Game.HasSkin(skin.picName, skin.index):
                tracking.LogFBChallengeModeClaimGun(skin.picName);
                break;
        }
    }
}
