using Morvane.Engine;

namespace QProject;

// The endless mode and the fight at home never run out of waves: after each block of five waves, five more with stronger
// zombies are created.
public sealed partial class Gameplay
{
    /// <summary>Seconds for the new zombies to initialise, and between the end of the wave bonus and the next wave.</summary>
    const float PreparationSeconds = 1, BonusEndSeconds = 1;

    IEnumerator<Wait> LoadNextBlock(float delaySeconds)
    {
        yield return Wait.Seconds(delaySeconds);
        InitNextBlock(currWaveBattle + 1);
        yield return Wait.Seconds(PreparationSeconds);
        isLoadingEndlessWave = isLoadingARWave = false;
        BattleScreen?.HideWaveBonus();
        BattleScreen?.targetPanel.OrNull()?.SceneObject.SetActive(true);
        yield return Wait.Seconds(BonusEndSeconds);
        EndGuiCooldown(currBattle!.timeRelaxPerWave);
    }

    /// <summary>Loads the next block of waves, starting with this wave number, and creates its zombies.</summary>
    public void InitNextBlock(int firstWave)
    {
        var mode = (OpenEndedMode)Game.Mode;
        listConfigMissionRecord = mode.PickBlock(this, firstWave, firstWave + WavesInBlock - 1);
        numberWaveBattle += WavesInBlock;
        int firstZombie = battleZombies.Count;
        AddZombies();
        BuildWaves(firstWave, firstZombie);
        Game.zombilePool.OrNull()?.ClearPool();
        Game.zombilePool.OrNull()?.LoadZombiePrefabs(checkAvailable: true);     // loads the kinds that appear for the first time
        ClearCurSpawnedZombie();
        for (int wave = firstWave - 1; wave < gamePlayWaves.Count; wave++)
            LoadWave(gamePlayWaves[wave]);
        Game.explorerPool.OrNull()?.DespawnAll();
        Trace.Event("block", $"waves={firstWave}-{numberWaveBattle} zombies={battleZombies.Count - firstZombie} toughness={mode.GetHealthFactor(this):F2}");
    }
}
