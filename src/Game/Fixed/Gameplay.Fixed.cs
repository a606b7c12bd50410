using Morvane.Engine;

namespace QProject;

public sealed partial class Gameplay
{
    // All zombies of the battle, an entry each, in the order of the mission's rows.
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

    /// <summary>Leaves the banner of a finished wave for so many seconds, and goes on.</summary>
    public IEnumerator<Wait> EndGuiWaveCompleted(float time)
    {
        yield return Wait.Seconds(time);
        if (Screens.guiWaveCompleted.OrNull() is { } banner)
            Screens.Hide(banner);
        ShowGuiCooldown();
    }

    /// <summary>Writes a warning over the battle when so many seconds have passed.</summary>
    public IEnumerator<Wait> ActiveAlertDelay(float delay, int alertTime, string alertText, int alertTextSize)
    {
        yield return Wait.Seconds(delay);
        BattleScreen?.ActiveAlert(alertTime, alertText, alertTextSize, "FF0000", 100);
    }

    /// <summary>The view looks for somebody else during a rage.</summary>
    public void ResetTarget() => target = null;

    /// <summary>A speed for a zombie, drawn by the battle's difficulty.</summary>
    public float GetMovingTimeZombie() => QUtil.GetMovingTimeZombie(currBattle?.difficultInfo ?? 0);
}
