using Morvane.Engine;

namespace QProject;

public sealed partial class ControlMap2D
{
    /// <summary>Seconds in which the map may be looked at before it tells of a new mode.</summary>
    const float FeatureDelay = 0.75f;

    /// <summary>Missions are drawn only onto a map with no more than so many, and this many of them are to be easy.</summary>
    const int minMission = 2, minEasy = 1;

    int countEasy;

    [Message]
    public void PaymentGoldOpen()
    {
        if (IsGuarded)
            return;
        controlPayment.ShowPayment(GuiPayment.BankShopTab.PayMoney);
        Report("Payment");
    }

    [Message]
    public void PaymentCashOpen()
    {
        if (!IsGuarded)
            controlPayment.ShowPayment(GuiPayment.BankShopTab.GameMoney);
    }

    public void CheckFreeBox() => LootBoxManager.CheckFreeLootBox();

    public IEnumerator<Wait> CallDailyBonusOpenDialogWithDelay(float delay)
    {
        yield return Wait.Seconds(delay);
        CallDailyBonusOpenDialog();
    }

    public void ShowPopupNewFeatureGunTrial() => QSystem.AnnounceFeature(NewFeaturePopup.NewFeature.GunTrial, FeatureDelay);

    /// <summary>Adds one to three missions to a map that is nearly empty, the first of them easy.</summary>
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

    static void Place(int battle, int difficulty, int position) => AddMissionToData(battle, IconOf(difficulty), position);

    /// <summary>A bonus mission may take any place but that of the coming boss.</summary>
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

    /// <summary>The battle with the boss of a level, once the player is far enough for it.</summary>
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

    /// <summary>After two lost battles the first harder mission gives way to an easy one.</summary>
    public void CheckFixToEasyMission()
    {
        if (Game.countLose < LossesBeforeRelief)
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
