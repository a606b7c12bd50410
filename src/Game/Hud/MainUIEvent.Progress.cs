using Morvane.Engine;

namespace QProject;

// The progress of the battle: the number of killed zombies, or the health of a boss.
public sealed partial class MainUIEvent
{
    /// <summary>Number of frames for which the marker on the bar flashes after a kill.</summary>
    const int FramesToFlash = 21;

    /// <summary>Number of frames from one flash to the next. The marker is red for half of them.</summary>
    const int deltaFrameToFlash = 10;

    /// <summary>Fraction of a boss's health that the bar loses per second.</summary>
    const float BossDrainPerSecond = 0.5f;

    public MyProgressBar? missionProgress;

    /// <summary>The bars of the boss, which replace the progress bar.</summary>
    public SceneObject? boss;
    public MyProgressBar? bossHP, bossAP;
    public Label? bossName;

    /// <summary>The marker at the end of the filled part of the progress bar.</summary>
    Widget? Thumb;

    /// <summary>Number of kills that the bar shows. It rises gradually to the actual number.</summary>
    float valueCurrentZombieDestroyed;

    /// <summary>Seconds in which an empty bar fills.</summary>
    const int ProgressFillSeconds = 5;
    int totalFrameToFlash;

    float valueCurrentBossArmor, valueCurrentBossHeath;
    ZombieBase? shownBoss;

    void UpdateProgress()
    {
        if (missionProgress is not { SceneObject.ActiveInHierarchy: true } bar || Game.Mode.IsOpenEnded)
            return;
        if (valueCurrentZombieDestroyed < Battle.currentZombieDestroyed)
        {
            valueCurrentZombieDestroyed += Clock.Delta * Math.Max(1, Battle.totalZombie / ProgressFillSeconds);
            totalFrameToFlash = FramesToFlash;
        }
        else
        {
            valueCurrentZombieDestroyed = Battle.currentZombieDestroyed;
        }
        Thumb ??= bar.Transform.Find("Thumb")?.SceneObject.GetComponent<Widget>();
        if (totalFrameToFlash > 0)
            totalFrameToFlash--;
        Thumb.OrNull()?.Color = totalFrameToFlash > 0 && totalFrameToFlash % deltaFrameToFlash < deltaFrameToFlash / 2 ? Palette.Blood : Palette.Bone;
        if (Battle.totalZombie != 0)
            bar.value = valueCurrentZombieDestroyed / Battle.totalZombie;
    }

    /// <summary>Shows either the progress bar of the mission or the bars of a boss.</summary>
    public void SetProgressVisible(bool value)
    {
        bool hasGoal = Game.Mode.HasGoal;
        missionProgress.OrNull()?.SceneObject.SetActive(hasGoal && value && CountsKills);
        boss.OrNull()?.SetActive(hasGoal && !value);
    }

    /// <summary>
    /// Whether the goal is measured in kills. It is not if the player has to survive, to
    /// protect a bystander or to kill a single zombie.
    /// </summary>
    static bool CountsKills => Battle.GetCurChallenge()?.challengeType is null or ChallengeType.ClearTheMap or ChallengeType.KillZombieAsMostAsPossible;

    void UpdateBoss()
    {
        if (Game.boss.OrNull() is not { } currentBoss)
            return;
        if (shownBoss != currentBoss)
        {
            shownBoss = currentBoss;
            bossName.OrNull()?.Text = QUtil.GetString(currentBoss.BossNameTextId);
        }
        ShowBossArmour(currentBoss);
        ShowBossHealth(currentBoss);
    }

    void ShowBossArmour(ZombieBase currentBoss)
    {
        valueCurrentBossArmor = currentBoss.isDead() ? 0 : currentBoss.Armour?.Points ?? 0;
        bossAP.OrNull()?.value = currentBoss.armor == 0 ? 0 : valueCurrentBossArmor / currentBoss.armor;
    }

    /// <summary>
    /// Updates the health bar of a boss. When the bar of a dead boss is empty, the battle no longer has a boss.
    /// </summary>
    void ShowBossHealth(ZombieBase currentBoss)
    {
        float health = currentBoss.isDead() ? 0 : currentBoss.curTotalHP;
        float drained = valueCurrentBossHeath - Clock.Delta * currentBoss.totalHP * BossDrainPerSecond;
        valueCurrentBossHeath = Math.Min(Math.Max(drained, health), currentBoss.totalHP);
        float fraction = currentBoss.totalHP == 0 ? 0 : valueCurrentBossHeath / currentBoss.totalHP;
        bossHP.OrNull()?.value = fraction;
        if (currentBoss.totalHP != 0 && fraction == 0)
            Game.boss = null;
    }
}
