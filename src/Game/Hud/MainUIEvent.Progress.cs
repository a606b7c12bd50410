using Morvane.Engine;

namespace QProject;

/// <summary>How far the battle is: the zombies that are gone, or what is left of a boss.</summary>
public sealed partial class MainUIEvent
{
    /// <summary>Frames of flashing after the last kill, and of one flash.</summary>
    const int FramesToFlash = 21, deltaFrameToFlash = 10;

    /// <summary>Share of a boss's health that the bar loses in a second.</summary>
    const float BossDrain = 0.5f;

    public MyProgressBar? missionProgress;

    /// <summary>The bars of the boss, which take the place of the progress.</summary>
    public SceneObject? boss;
    public MyProgressBar? bossHP, bossAP;
    public Label? bossName;

    Widget? Thumb;

    /// <summary>Kills as the bar shows them, which climb to what they are.</summary>
    float valueCurrentZombieDestroyed;
    int totalFrameToFlash;

    float valueCurrentBossArmor, valueCurrentBossHeath;
    ZombieBase? namedBoss;

    void UpdateProgress()
    {
        if (missionProgress is not { SceneObject.ActiveInHierarchy: true } bar || Game.Mode.IsOpenEnded)
            return;
        if (valueCurrentZombieDestroyed < Battle.currentZombieDestroyed)
        {
            valueCurrentZombieDestroyed += Clock.Delta * Math.Max(1, Battle.totalZombie / 5);
            totalFrameToFlash = FramesToFlash;
        }
        else
        {
            valueCurrentZombieDestroyed = Battle.currentZombieDestroyed;
        }
        Thumb ??= bar.Transform.Find("Thumb")?.SceneObject.GetComponent<Widget>();
        if (totalFrameToFlash > 0)
            totalFrameToFlash--;
        Thumb.OrNull()?.Color = totalFrameToFlash > 0 && totalFrameToFlash % deltaFrameToFlash < deltaFrameToFlash / 2 ? Ink.Blood : Ink.Bone;
        if (Battle.totalZombie != 0)
            bar.value = valueCurrentZombieDestroyed / Battle.totalZombie;
    }

    /// <summary>Chooses between the bar of the mission's progress and those of a boss.</summary>
    public void SetProgressVisible(bool value)
    {
        bool hasGoal = Game.Mode.HasGoal;
        missionProgress.OrNull()?.SceneObject.SetActive(hasGoal && value && CountsKills);
        boss.OrNull()?.SetActive(hasGoal && !value);
    }

    /// <summary>Not when the goal is to survive, to protect somebody or to kill just one.</summary>
    static bool CountsKills => Battle.GetCurChallenge()?.challengeType is null or ChallengeType.ClearTheMap or ChallengeType.KillZombieAsMostAsPossible;

    void UpdateBoss()
    {
        if (Game.boss.OrNull() is not { } fought)
            return;
        if (namedBoss != fought)
        {
            namedBoss = fought;
            bossName.OrNull()?.Text = QUtil.GetString(fought.BossName);
        }
        ShowBossArmour(fought);
        ShowBossHealth(fought);
    }

    void ShowBossArmour(ZombieBase fought)
    {
        valueCurrentBossArmor = fought.Armour?.Points ?? 0;
        bossAP.OrNull()?.value = fought.armor == 0 ? 0 : valueCurrentBossArmor / fought.armor;
    }

    /// <summary>Once the bar of a dead boss is empty, there is no boss any more.</summary>
    void ShowBossHealth(ZombieBase fought)
    {
        bool drains = valueCurrentBossHeath > (fought.isDead() ? 0 : fought.curTotalHP);
        valueCurrentBossHeath = drains ? valueCurrentBossHeath - Clock.Delta * fought.totalHP * BossDrain : fought.curTotalHP;
        valueCurrentBossHeath = Math.Clamp(valueCurrentBossHeath, 0, fought.totalHP);
        float share = fought.totalHP == 0 ? 0 : valueCurrentBossHeath / fought.totalHP;
        bossHP.OrNull()?.value = share;
        if (fought.totalHP != 0 && share == 0)
            Game.boss = null;
    }
}
