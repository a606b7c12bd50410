using Morvane.Engine;

namespace QProject;

public sealed partial class TrackingManager
{
    bool isGunTrainMission;

    public enum BattleResult { WON = 0, LOST = 1, CANCELLED = 2 }

    /// <summary>Whether the current battle started with a lent gun.</summary>
    public bool isMissionGunTrain() => isGunTrainMission;

    public void LogStartGameplay() => SendBattleStart(FBEvent.START_GAMEPLAY);

    public void LogStartBattle() => SendBattleStart(FBEvent.START_BATTLE_INFOS);

    static void SendBattleStart(string name) => Send(name, new()
    {
        "NetworkStatus", "UserId", "UserRank", "NRUABType", "NRUNewMissionBalanceABType", "UserVersion", "BattleType",
        PlayerValues.FirstGun, PlayerValues.SecondGun,
    });

    public void EndMission(BattleResult result)
    {
        if (Record.skipTracking || Battle.GetBattleConfig() is not { } battle)
            return;
        string? status = result switch
        {
            BattleResult.WON => "MissionCompleted",
            BattleResult.LOST => "MissionFailed",
            BattleResult.CANCELLED => "MissionCancelled",
            _ => null,
        };
        if (status != null)
            LogEndBattle(status, userId, battle.battleInfoID, battle.difficultInfo);
    }

    public void LogEndBattle(string battleStatus, string? userId, int battleId, int battleDiff) => Send(FBEvent.END_BATTLE_INFOS, new()
    {
        "NetworkStatus",
        { "UserId", userId },
        "UserRank", "NRUABType", "NRUNewMissionBalanceABType", "UserVersion",
        { "BattleId", battleId },
        "BattleType",
        { "BattleDifficulty", QUtil.getMissionDifficulty(battleDiff) },
        { "BattleResult", battleStatus },
        { "GrenadeUsed", timesOfUsingGrenade },
        { "AiKitUsed", timesOfUsingAidKit },
        { "ReviveCounter", timesOfRevive },
        { "BoosterFireRate", GetBoostUse(BoostItems.IncreaseFireSpeed30) },
        { "BoosterCritical", GetBoostUse(BoostItems.DoubleFatalRate) },
        { "BoosterDamage", GetBoostUse(BoostItems.IncreaseDamage50) },
        { "BoosterDoubleCash", GetBoostUse(BoostItems.DoubleGold) },
        { "BoosterInfinityBullets", GetBoostUse(BoostItems.NoLimitBullet) },
        { "BoosterNoReloead", GetBoostUse(BoostItems.NeverReload) },
        { "BoosterUnbreakable", GetBoostUse(BoostItems.NeverRepair) },
        {
            "IsBoosterNoReloeadOnTrial",
            Record.inventoryBoostItemTrialReason.GetValueOrDefault((int)BoostItems.NeverReload) == (int)eBoostTrialReason.BoostTrial
        },
        PlayerValues.FirstGun, PlayerValues.SecondGun,
        { "InBattleChangeGunCounter", GunChangeCount },
    });

    static int GetBoostUse(BoostItems boost) => Game.curBoostItemUsed[(int)boost] ? 1 : 0;

    /// <summary>How often the gun was changed in this battle.</summary>
    static int GunChangeCount => Game.player.OrNull()?.gun.OrNull()?.inBattleChangeGunCounter ?? 0;

    public void LogFBEnterGuntrialBattle(int battleID, string gunName)
    {
        Send(FBEvent.ENTER_GUNTRIAL, new()
        {
            "UserId", "UserRank",
            { "BattleId", battleID },
            { "GunName", gunName },
            "UserValue", "PaidTimes", "UserType",
        });
        isGunTrainMission = true;
    }

    public void LogFBEndGuntrialBattle(BattleResult result, int battleID, string gunName)
    {
        Send(FBEvent.END_GUNTRIAL, new()
        {
            "UserId", "UserRank", "UserValue", "PaidTimes", "UserType",
            { "BattleId", battleID },
            { "GunName", gunName },
            { "GrenadeUsed", timesOfUsingGrenade },
            { "AiKitUsed", timesOfUsingAidKit },
            { "BattleResult", result.ToString() },
        });
        isGunTrainMission = false;
    }

    /// <summary>Reports a zombie whose death animation did not end in time.</summary>
    public void LogFBForceKillZomebie()
    {
        ReportValues values = new()
        {
            "UserLevel",
            { "MissionType", Game.Mode is EndlessMode or LentGunMode ? Game.Mode.ReportName : "Normal" },
        };
        AddBattle(values);
        values.Add("CrtGun", PlayerValues.CurrentGun);
        Send(FBEvent.FORCE_KILL_ZOMBIE, values);
    }

    static void AddBattle(ReportValues values)
    {
        if (Battle.GetBattleConfig() is not { } battle)
            return;
        values.Add("BattleID", battle.battleInfoID);
        values.Add("BattleDiff", battle.difficultInfo);
    }
}
