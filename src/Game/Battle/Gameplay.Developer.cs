using Morvane.Engine;

namespace QProject;

// Shortcuts through a battle, for the buttons of the developer tools.
public sealed partial class Gameplay
{
    /// <summary>Seconds until the burning zombies have died.</summary>
    const float BurnSeconds = 5;

    /// <summary>Removes one living zombie from the field.</summary>
    public void RemoveZombie() =>
        Game.zombilePool.OrNull()?.zombiesSpawned.Find(static zombie => zombie.livingState == ZombieLivingState.ZOMBIE_LIVING)?.Despawn();

    public void CheatEndCurrentWaveEndless()
    {
        if (Game.Mode is not EndlessMode || Game.zombilePool.OrNull() is not { } pool || pool.NumOfActiveZombie() == 0)
            return;
        StopAllSpawnZombieCoroutine();
        pool.KillAllActiveZombies();
        StartRoutine(EndWaveUnlessOver(currWaveBattle));
    }

    /// <summary>Ends the last wave of the block, so that the wave bonus follows.</summary>
    public void CheatNextRewardEndless()
    {
        if (Game.Mode is not EndlessMode || Game.zombilePool.OrNull()?.NumOfActiveZombie() is null or 0)
            return;
        currWaveBattle = numberWaveBattle - 1;
        CheatEndCurrentWaveEndless();
    }

    /// <summary>Toggles whether the best slot of the wave bonus comes up far more often than normal.</summary>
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
    /// Ends a wave for a developer, unless the burnt zombies were its last. In that case the next one has already begun.
    /// </summary>
    IEnumerator<Wait> EndWaveUnlessOver(int wave)
    {
        yield return Wait.Seconds(BurnSeconds);
        if (currWaveBattle == wave)
            EndWaveNormal();
    }
}
