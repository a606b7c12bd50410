using Morvane.Engine;

namespace QProject;

public sealed partial class ControlMap2D
{
    /// <summary>Seconds before the map announces a new mode, so that the player can look at the map first.</summary>
    const float FeatureDelay = 0.75f;

    /// <summary>
    /// Missions are added only if the map has at most <see cref="minMission"/>. At
    /// least <see cref="minEasy"/> should be easy.
    /// </summary>
    const int minMission = 2, minEasy = 1;

    int countEasy;

    [Message]
    public void PaymentGoldOpen()
    {
        if (IsInputBlocked)
            return;
        controlPayment.ShowPayment(GuiPayment.BankShopTab.PayMoney);
        Report("Payment");
    }

    [Message]
    public void PaymentCashOpen()
    {
        if (!IsInputBlocked)
            controlPayment.ShowPayment(GuiPayment.BankShopTab.GameMoney);
    }

    /// <param name="idMark">Not used, because the store always opens at its packs.</param>
    public void Payment(int idMark) => OpenStore();

    public void BattleSniper(int idMark) => Sniper(idMark);

    /// <summary>Updates the offer after the tables were loaded again.</summary>
    public void ReloadPromoPackageBinary()
    {
        if (promosCof != null)
            LoadPromoPackageBinary();
    }

    public void CheckFreeBox() => LootBoxManager.CheckFreeLootBox();

    public IEnumerator<Wait> CallDailyBonusOpenDialogWithDelay(float delay)
    {
        yield return Wait.Seconds(delay);
        CallDailyBonusOpenDialog();
    }

    public void ShowPopupNewFeatureGunTrial() => QSystem.AnnounceFeature(NewFeaturePopup.NewFeature.GunTrial, FeatureDelay);

    /// <summary>
    /// Adds one to three missions to a map that is nearly empty. The first is easy, unless the map already has an easy one.
    /// </summary>
    public void CheckInitNewMission()
    {
        if (Record.dicMission.Count > minMission)
            return;
        CountEasyMission();
        for (int left = QSystem.random.Next(1, 4); left > 0; left--)
            InitNewMission();
    }

    public void InitNewMission()
    {
        if (countEasy++ < minEasy)
            InitNewEasyMission(Game.level);
        else
            InitNewNormalMission(Game.level);
    }

    public int CountEasyMission() => countEasy = Record.dicMission.Values.Count(mission => TypeOf(mission) == "E");

    static string? TypeOf(MisssionInfo mission) => Tables.configIconOnMapUI.GetConfigByID(mission.iconID)?.type;

    public void InitNewEasyMission(int level) => Place(Battles.GetRandomIDEasy(level, out int place, listCurPos), 1, place);

    public void InitNewNormalMission(int level) => Place(Battles.GetRandomIDMedium(level, out int place, listCurPos), 2, place);

    public void InitNewHardMission(int level) => Place(Battles.GetRandomIDHard(level, out int place, listCurPos), 3, place);

    static ConfigBattle Battles => Tables.configBattle;

    static void Place(int battle, int difficulty, int position) => AddMissionToData(battle, GetRandomIcon(difficulty), position);

    /// <summary>Adds a bonus mission at any place except that of the next boss.</summary>
    public void InitNewBonusMission(int level)
    {
        var boss = BossOf(Record.curLevelBossMission);
        Place(Battles.GetRandomIDBonus(level, out int place, boss == null ? [] : [boss.idPosition]), 1, place);
    }

    public bool NeedBonusMissionToday() => Record.dayHaveBonusMission < QUtil.GetNumberOfDayFromMilestone();

    public bool CheckHaveBonusMission() => Record.dicMission.Values.Any(mission => mission.Battle is { biasReward: not 1 });

    public void RemoveAllBonusMissionPlayed()
    {
        foreach (var (position, mission) in Record.dicMission.ToArray())
            if (mission.iconID == QSystem.EnteredBonusMission)
                Game.RemoveMission(position);
    }

    /// <summary>Returns the boss battle of a level; null if the player's rank is too low.</summary>
    static BattleConfig? BossOf(int level) =>
        Tables.configBossOnMapByLevel.GetConfigByLevel((byte)level) is { } row && Game.level >= row.levelPlayer
            ? Game.GetMainMissionBattleConfigById(row.battleInfoID)
            : null;

    public void InitNewBossMission(int curLevelBossMission)
    {
        if (BossOf(curLevelBossMission) is { } boss)
            Place(boss.battleInfoID, 3, boss.idPosition);
    }

    public bool CheckHaveBossMission() => Record.dicMission.Values.Any(mission => mission.Battle is { bossID: not 0 });

    /// <summary>After two lost battles, replaces the first harder mission with an easy one.</summary>
    public void CheckFixToEasyMission()
    {
        if (Game.countLose < LossesBeforeEasyMission)
            return;
        foreach (var (position, mission) in Record.dicMission)
        {
            if (TypeOf(mission) is null or "E" || mission.Battle is not { bossID: 0 })
                continue;
            Game.RemoveMission(position);
            InitNewEasyMission(Game.level);
            Game.countLose = 0;
            return;
        }
    }
}
