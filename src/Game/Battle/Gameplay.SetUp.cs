using Morvane.Engine;

namespace QProject;

// Sets up a battle, from the selected mission to its waves. The loader calls the three steps one after another; a replay
// runs them all at once.
public sealed partial class Gameplay
{
    [Runtime] public MisssionInfo currMission;
    [Runtime] public BattleConfig? currBattle;

    /// <summary>Id of the mission whose rows define the battle's waves.</summary>
    [Runtime] public int missionID;
    [Runtime] public List<ConfigMissionRecord> listConfigMissionRecord = [];

    /// <summary>Whether each zombie has its own spawn time. If not, they spawn one after the other.</summary>
    [Runtime] public bool UseSpawnZombieV2;

    /// <summary>Whether loose objects of the scene can be knocked over.</summary>
    [Runtime] public bool UsePhysicObjects;

    /// <summary>Whether the battle has a goal, which may just be to clear the field.</summary>
    [Runtime] public bool UseChallenge;

    /// <summary>Factors on zombie health in the endless mode and in the fight at home.</summary>
    [Runtime] public float CurrEndlessBiasHealth, CurrARBiasHealth;

    /// <summary>Added to the factor on zombie health in challenges; depends on the selected difficulty.</summary>
    [Runtime] public int ChallengeBiasHealth;

    public void InitBattleData()
    {
        Game.questManager.OrNull()?.ResetQuestBattle();
        Game.endBattle = Game.isResultComputed = false;
        Game.playedMode = null;
        if (Game.Mode is not ChallengeMode)
            Game.currentSkinRecord = null;          // only challenges have a skin as their prize
        if (Game.player.OrNull()?.gun.OrNull() is { } gun)
            gun.inBattleChangeGunCounter = 0;
        battleZombies.Clear();
        currMission = Game.GetCurMissionSelect();
        currBattle = Game.Mode.Battle(currMission.battleInfoID)
            ?? throw new InvalidDataException($"There is no battle {currMission.battleInfoID} of the kind {Game.Mode.ReportName}");
        Record.countBattleInit = currBattle.minbattleonmap;     // minimum number of missions on the map from now on
        missionID = currBattle.missionID != 0
            ? currBattle.missionID
            : QSystem.random.Next(QDefine.MIN_IDMISSION_DAILY_BONUS, QDefine.MAX_IDMISSION_DAILY_BONUS);
        UseChallenge = UseSpawnZombieV2 = UsePhysicObjects = showwingame = showlosegame = false;
        ReviveUI.isNeedPauseZB = false;             // the last battle may have been left during the revive question
        Game.Mode.SetUp(this);
        BattleScreen?.UpdateChallengeStatus(challengeChecker);
    }

    /// <summary>Reads from the battle's row what its goal is and how its zombies spawn.</summary>
    internal void SetUpGoal()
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
            CreateTargets(targets);
            return;
        }
        var rows = FindMissionRows(out int waves);
        if (rows.Count == 0)
            throw new InvalidDataException($"Mission {missionID} of battle {currMission.battleInfoID} has no waves");
        SetWaves(rows, waves);
    }

    /// <summary>Creates the waves of the battle from these rows of a mission.</summary>
    public void SetWaves(List<ConfigMissionRecord> rows, int waves)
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
            return mode.PickBlock(this, firstWave: 1, WavesInBlock);
        var missions = Game.Mode.GetWaves(currBattle!);
        waves = missions.GetNumberWaveByMission(missionID);
        return missions.GetConfigByMission(missionID) ?? [];
    }

    public void StartInitBattle()
    {
        Game.IsWin = false;
        QSystem.battleState = BattleState.START;
        if (currBattle == null)
            return;
        bool hasBoss = currBattle.bossID != 0;
        if (hasBoss)
            LoadWaveBoss();
        else
            LoadWaveNormal();
        BattleScreen?.SetProgressVisible(!hasBoss);
        BattleScreen?.HideWaveBonus();
        ScaleBarrierHealth();
        if (Game.player.OrNull()?.spAbFireEnvir is { } burningTank)
            burningTank.fireSpABConfig!.totalDam = Game.Mode.FuelDamage(this);
        PlaceTanks();
        Game.questManager.OrNull()?.ProcessOneTimeOffer();
        PlayerActions.BattleStarted();
        (totalReward, itemDrops, waveRewards) = ([], [], []);
        (kills, closeSeconds) = (0, 0);
        ReportStart();
        foreach (var smoke in (ReadOnlySpan<SceneObject?>)[Smoke1, Smoke2, Smoke3])
            smoke.OrNull()?.SetActive(false);
        Trace.Event("battle-ready",
            $"battle={currBattle.battleInfoID} mission={missionID} waves={numberWaveBattle} zombies={totalZombie} boss={currBattle.bossID}");
    }

    /// <summary>Places the object of the live event first, because tanks may occupy all positions.</summary>
    void PlaceTanks()
    {
        QEnvironment.instance.CreateEventObject();
        int number = Game.Mode.GetTankCount(currBattle!);
        for (int i = 0; i < number; i++)
            QEnvironment.instance.CreateEnvironment();
    }
}
