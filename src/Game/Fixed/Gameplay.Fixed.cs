using Morvane.Engine;

namespace QProject;

public sealed partial class Gameplay
{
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
