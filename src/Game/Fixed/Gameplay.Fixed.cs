using Morvane.Engine;

namespace QProject;

public sealed partial class Gameplay
{
    // All zombies of the battle, with one entry each, in the order of the mission's rows.
    public List<ZombieRecord> listZombieBattle => Each(static zombie => zombie.record);
    public List<float> listZombieMoveSpeed => Each(static zombie => zombie.row.Speed);
    public List<string> listZombieAction => Each(static zombie => zombie.row.strAction ?? "");
    public List<byte> listZombieSpawnImmediatelyCheck => Each(static zombie => zombie.row.spawnImmediately);
    public List<string> listZombieHighligh => Each(static zombie => zombie.row.highlightColor ?? "");
    public List<int> listZombieBaseScore => Each(static zombie => zombie.row.baseScore);
    public List<bool> listZombieIsBonus => Each(static zombie => zombie.row.bonusForAR == 1);

    List<T> Each<T>(Converter<BattleZombie, T> take) => battleZombies.ConvertAll(take);

    public void DoubleTotalReward()
    {
        foreach (var reward in totalReward ?? [])
            reward.number *= 2;
    }

    /// <summary>Hides the banner of a completed wave after a number of seconds, and continues the battle.</summary>
    public IEnumerator<Wait> EndGuiWaveCompleted(float time)
    {
        yield return Wait.Seconds(time);
        if (Screens.guiWaveCompleted.OrNull() is { } banner)
            Screens.Hide(banner);
        ShowGuiCooldown();
    }

    /// <summary>Shows a warning over the battle after a number of seconds.</summary>
    public IEnumerator<Wait> ActiveAlertDelay(float delay, int alertTime, string alertText, int alertTextSize)
    {
        yield return Wait.Seconds(delay);
        BattleScreen?.ActiveAlert(alertTime, alertText, alertTextSize, "FF0000", 100);
    }

    /// <summary>Makes the view choose a new target during a rage.</summary>
    public void ResetTarget() => target = null;

    /// <summary>Returns a random speed for a zombie, by the battle's difficulty.</summary>
    public float GetMovingTimeZombie() => QUtil.GetMovingTimeZombie(currBattle?.difficultInfo ?? 0);
}
