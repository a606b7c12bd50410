using Morvane.Engine;

namespace QProject;

/// <summary>A row with one achievement of the game service.</summary>
public sealed class ServiceAwardRow : Component
{
    public Sprite picture;
    public Label title, words, numbers;
    public Bar bar;

    /// <summary>The progress of an achievement that is counted in steps, and the check mark of an unlocked one.</summary>
    public SceneObject way, done;

    /// <summary>Returns whether the achievement is unlocked.</summary>
    public bool Show(AchievementRecord award)
    {
        var achievement = LocalGameService.Current.FindAchievement(award.IdGoogleAchi) ?? new GPGSAchievement("", 0, award.counter, false);
        picture.SpriteName = award.iconName;
        title.Text = award.Name;
        words.Text = award.Description;
        numbers.Text = $"{QUtil.GetStringFormatNum(achievement.currentSteps)} / {QUtil.GetStringFormatNum(achievement.totalSteps)}";
        bar.Value = achievement.Percent / 100f;
        way.SetActive(!achievement.isUnlocked && QAchievementManager.IsCountedByService((AchievementType)award.objectiveType));
        done.SetActive(achievement.isUnlocked);
        return achievement.isUnlocked;
    }
}
