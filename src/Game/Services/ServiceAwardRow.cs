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
        var there = LocalGameService.Current.Find(award.IdGoogleAchi) ?? new GPGSAchievement("", 0, award.counter, false);
        picture.SpriteName = award.iconName;
        title.Text = award.Name;
        words.Text = award.Description;
        numbers.Text = $"{QUtil.GetStringFormatNum(there.currentSteps)} / {QUtil.GetStringFormatNum(there.totalSteps)}";
        bar.Value = there.Percent / 100f;
        way.SetActive(!there.isUnlocked && QAchievementManager.IsCountedThere((AchievementType)award.objectiveType));
        done.SetActive(there.isUnlocked);
        return there.isUnlocked;
    }
}
