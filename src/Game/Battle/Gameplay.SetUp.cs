using Morvane.Engine;

namespace QProject;

/// <summary>From the selected mission to waves. The loader calls the three steps one after another; a battle fought again all at once.</summary>
public sealed partial class Gameplay
{
    [Runtime] public MisssionInfo currMission;
    [Runtime] public BattleConfig? currBattle;

    /// <summary>The battle's waves, by their number in the mission table.</summary>
    [Runtime] public int missionID;
    [Runtime] public List<ConfigMissionRecord> listConfigMissionRecord = [];

    /// <summary>Each zombie enters at its own moment, in place of a steady stream.</summary>
    [Runtime] public bool UseSpawnZombieV2;

    /// <summary>What stands about in the scene can be knocked over.</summary>
    [Runtime] public bool UsePhysicObjects;

    /// <summary>There is something else to do than to clear the field.</summary>
    [Runtime] public bool UseChallenge;

    /// <summary>Factors on the zombies' health in the modes that have their own.</summary>
    [Runtime] public float CurrEndlessBiasHealth, CurrARBiasHealth;
    [Runtime] public int ChallengeBiasHealth;

    public void InitBattleData()
    {
        Game.questManager.OrNull()?.ResetQuestBattle();
        Game.endBattle = Game.isSettled = false;
        Game.fought = null;
        if (Game.Mode is not ChallengeMode)
            Game.currentSkinRecord = null;          // what came of a challenge is read off the latest battle: this one says nothing of it
        if (Game.player.OrNull()?.gun.OrNull() is { } gun)
            gun.inBattleChangeGunCounter = 0;
        battleZombies.Clear();
        currMission = Game.GetCurMissionSelect();
        currBattle = Game.Mode.Battle(currMission.battleInfoID)
            ?? throw new InvalidDataException($"There is no battle {currMission.battleInfoID} of the kind {Game.Mode.ReportName}");
        Record.countBattleInit = currBattle.minbattleonmap;
        missionID = currBattle.missionID != 0 ? currBattle.missionID : QSystem.random.Next(QDefine.MIN_IDMISSION_DAILY_BONUS, QDefine.MAX_IDMISSION_DAILY_BONUS);
        UseChallenge = UseSpawnZombieV2 = UsePhysicObjects = showwingame = showlosegame = false;
        ReviveUI.isNeedPauseZB = false;             // the last battle may have been left while it asked
        Game.Mode.SetUp(this);
        BattleScreen?.UpdateChallengeStatus(challengeChecker);
    }

    /// <summary>The battle's row has a goal, and says how its zombies come.</summary>
    internal void TakeGoal()
    {
        UseChallenge = true;
        UseSpawnZombieV2 = QSystem.IsUseZombieSpawnV2(currBattle);
        UsePhysicObjects = currBattle!.PhysicObjects == 1;
        SetupChallengeChecker(currBattle.ChallengeId);
    }

    public void InitZombieWaves()
    {
        if (Game.Mode.Targets is { } targets)
        {
            MakeTargets(targets);
            return;
        }
        var rows = FindMissionRows(out int waves);
        if (rows.Count == 0)
            throw new InvalidDataException($"Mission {missionID} of battle {currMission.battleInfoID} has no waves");
        TakeWaves(rows, waves);
    }

    /// <summary>Makes these rows of a mission the waves of the battle.</summary>
    public void TakeWaves(List<ConfigMissionRecord> rows, int waves)
    {
        (listConfigMissionRecord, numberWaveBattle) = (rows, waves);
        AddZombies();
        currZombieActive = currZombieAlive = 0;
        activeZombieCounts.Clear();
        InitListIndex();
        currWaveBattle = -1;
        CalculateAllZombieBattle();
    }

    List<ConfigMissionRecord> FindMissionRows(out int waves)
    {
        waves = WavesInBlock;
        if (Game.Mode is OpenEndedMode mode)
            return mode.DrawBlock(this, 1, WavesInBlock);
        var missions = Game.Mode.Waves(currBattle!);
        waves = missions.GetNumberWaveByMission(missionID);
        return missions.GetConfigByMission(missionID) ?? [];
    }

    public void StartInitBattle()
    {
        Game.IsWin = false;
        if (currBattle == null)
            return;
        bool hasBoss = currBattle.bossID != 0;
        if (hasBoss)
            LoadWaveBoss();
        else
            LoadWaveNormal();
        BattleScreen?.SetProgressVisible(!hasBoss);
        BattleScreen?.HideWaveBonus();
        StrengthenBarriers();
        if (Game.player.OrNull()?.spAbFireEnvir is { } burningTank)
            burningTank.fireSpABConfig!.totalDam = Game.Mode.FuelDamage(this);
        PlaceTanks();
        Game.questManager.OrNull()?.ProcessOneTimeOffer();
        Deeds.BattleBegun();
        (totalReward, itemDrops, waveRewards) = ([], [], []);
        (kills, closeFor) = (0, 0);
        ReportStart();
        foreach (var smoke in (ReadOnlySpan<SceneObject?>)[Smoke1, Smoke2, Smoke3])
            smoke.OrNull()?.SetActive(false);
        Trace.Event("battle-ready", $"battle={currBattle.battleInfoID} mission={missionID} waves={numberWaveBattle} zombies={totalZombie} boss={currBattle.bossID}");
    }

    /// <summary>The event's own thing comes first: tanks may take all spots.</summary>
    void PlaceTanks()
    {
        QEnvironment.instance.CreateEventObject();
        int number = Game.Mode.Tanks(currBattle!);
        for (int i = 0; i < number; i++)
            QEnvironment.instance.CreateEnvironment();
    }
}
