using Morvane.Engine;

namespace QProject;

/// <summary>Short cuts through a battle, for the buttons that only developers see.</summary>
public sealed partial class Gameplay
{
    /// <summary>Seconds in which the burning fall.</summary>
    const float ToBurn = 5;

    /// <summary>Takes one zombie off the field.</summary>
    public void RemoveZombie() => Game.zombilePool.OrNull()?.zombiesSpawned.Find(static zombie => zombie.livingState == ZombieLivingState.ZOMBIE_LIVING)?.Despawn();

    public void CheatEndCurrentWaveEndless()
    {
        if (Game.Mode is not EndlessMode || Game.zombilePool.OrNull() is not { } pool || pool.NumOfActiveZombie() == 0)
            return;
        StopAllSpawnZombieCoroutine();
        pool.KillAllActiveZombies();
        StartRoutine(EndWaveUnlessOver(currWaveBattle));
    }

    /// <summary>Ends the last wave of the block, after which the wave bonus comes.</summary>
    public void CheatNextRewardEndless()
    {
        if (Game.Mode is not EndlessMode || Game.zombilePool.OrNull()?.NumOfActiveZombie() is null or 0)
            return;
        currWaveBattle = numberWaveBattle - 1;
        CheatEndCurrentWaveEndless();
    }

    /// <summary>The best slot of the wave bonus comes up far more often, or as often as it should.</summary>
    public void CheatEndlessBoostRewardRating()
    {
        bool isOn = Game.isUseCheatEndlessBoostRewardRating = !Game.isUseCheatEndlessBoostRewardRating;
        foreach (var table in (ReadOnlySpan<ConfigEndlessRewardRandom>)[Tables.configEndlessRewardRandom, Tables.configEndlessRewardRandomOpt2])
            if (isOn)
                table.CheatBoostReward();
            else
                table.UnCheatBoostReward();
        BattleScreen?.UpdateCheatBoostRewardEndlessLabel();
    }

    /// <summary>
    /// Ends a wave for a developer, unless the zombies that burnt were its last: then the next one has begun by itself.
    /// </summary>
    IEnumerator<Wait> EndWaveUnlessOver(int wave)
    {
        yield return Wait.Seconds(ToBurn);
        if (currWaveBattle == wave)
            EndWaveNormal();
    }
}
