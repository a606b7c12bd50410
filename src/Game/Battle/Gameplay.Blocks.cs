using Morvane.Engine;

namespace QProject;

/// <summary>The endless mode and the one with the camera never run out: after five waves five more are drawn, and their dead are tougher.</summary>
public sealed partial class Gameplay
{
    /// <summary>Waves up to which the tables say how tough the dead are. Later each block adds half as much again.</summary>
    const int LastEndlessWaveInTable = 45, LastARWaveInTable = 20;
    const float Growth = 1.5f;

    /// <summary>Seconds before the next block is drawn: a reel of prizes takes its time.</summary>
    const float BeforeBlock = 1, BeforeBlockWithReel = 3.5f;

    /// <summary>Seconds for the new dead to get ready, and from the end of the bonus to the wave.</summary>
    const float ToGetReady = 1, AfterBonus = 1;

    static bool IsOpenEnded => Game.missiontype is MissionType.Endless or MissionType.AR;

    /// <summary>The last wave of a block is over.</summary>
    void BeginNextBlock()
    {
        if (Game.missiontype == MissionType.AR)
        {
            isLoadingARWave = true;
            StartRoutine(LoadNextBlock(BeforeBlock));
            return;
        }
        isLoadingEndlessWave = true;
        Screen?.ShowWaveBonus(currWaveBattle);
        Screen?.targetPanel.OrNull()?.SceneObject.SetActive(false);
        bool spinsReel = currWaveBattle <= Game.userData.CurrentBonusEndlessWave || currWaveBattle > LastEndlessWaveInTable;
        StartRoutine(LoadNextBlock(spinsReel ? BeforeBlockWithReel : BeforeBlock));
    }

    IEnumerator<Wait> LoadNextBlock(float time)
    {
        yield return Wait.Seconds(time);
        InitNextBlock(currWaveBattle + 1);
        yield return Wait.Seconds(ToGetReady);
        isLoadingEndlessWave = isLoadingARWave = false;
        Screen?.HideWaveBonus();
        Screen?.targetPanel.OrNull()?.SceneObject.SetActive(true);
        yield return Wait.Seconds(AfterBonus);
        EndGuiCooldown(currBattle!.timeRelaxPerWave);
    }

    /// <summary>Draws five waves, of which this is the first by its number, and makes their dead.</summary>
    public void InitNextBlock(int firstWave)
    {
        listConfigMissionRecord = DrawBlock(firstWave);
        numberWaveBattle += WavesInBlock;
        int first = listZombieBattle.Count;
        foreach (var row in listConfigMissionRecord)
            for (int i = 0; i < row.Number; i++)
                AddZombie(row);
        BuildWaves(firstWave, first);
        Game.zombilePool.OrNull()?.ClearPool();
        Game.zombilePool.OrNull()?.LoadZombiePrefabs(checkAvailable: true);     // kinds that come for the first time
        ClearCurSpawnedZombie();
        for (int wave = firstWave - 1; wave < gamePlayWaves.Count; wave++)
            LoadWave(gamePlayWaves[wave]);
        Game.explorerPool.OrNull()?.DespawnAll();
        Trace.Event("block", $"waves={firstWave}-{numberWaveBattle} zombies={listZombieBattle.Count - first} toughness={HealthFactor:F2}");
    }

    List<ConfigMissionRecord> DrawBlock(int firstWave)
    {
        var tables = ConfigManager.instance;
        int last = firstWave + WavesInBlock - 1;
        if (Game.missiontype == MissionType.AR)
        {
            var camera = tables.configARMission.GetConfigARMission(firstWave, last, out int drawn);
            CurrARBiasHealth = firstWave < LastARWaveInTable ? tables.configARMissionBiasHealth.GetBiasHealhByMissionId(drawn) : CurrARBiasHealth * Growth;
            return camera;
        }
        var endless = tables.configEndlessMission.GetConfigEndlessMission(firstWave, last, out int mission);
        CurrEndlessBiasHealth = firstWave < LastEndlessWaveInTable
            ? tables.configEndlessMissionBiasHealth.GetBiasHealhByMissionId(mission)
            : CurrEndlessBiasHealth * Growth;
        return endless;
    }
}
