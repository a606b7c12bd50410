using System.Globalization;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// A row in the list of achievements. A claimed one slides away, and the next tier of its kind takes its place.
/// </summary>
public sealed class AchievementItem : Component
{
    const float SlideSeconds = 0.3f, SlideDistance = 1000;

    public Label lbName, lbDesc, numbers;

    /// <summary>Shown while the achievement is in progress, and once it can be claimed.</summary>
    public SceneObject groupProcess, groupCompleted;
    public ProgressBar progress;
    public Amount lbRewardProcess, lbRewardCompleted;
    public Pips skullLevel;

    [Runtime] public GuiAchievementEvent? parentHandler;
    [Runtime] public AchievementRecord? achieRecord;

    AchievementType Type => (AchievementType)achieRecord!.objectiveType;

    int Count => Record.currAchievementData!.GetValueOrDefault(Type);

    internal bool IsReached => achieRecord != null && (FastPlay.isCheatAchievement || QAchievementManager.GetClaimable(Type) == achieRecord);

    /// <param name="achievement">Null for a row that has nothing to show.</param>
    public void Show(AchievementRecord? achievement)
    {
        achieRecord = achievement;
        Transform.LocalPosition = Transform.LocalPosition with { X = 0 };
        if (achievement is not { } tier)
            return;
        UpdateCounter(tier);
        lbName.Text = tier.Name;
        lbDesc.Text = tier.Description;
        (skullLevel.Lit, skullLevel.Total) = (tier.skull, tier.skull);
        lbRewardProcess.Text = lbRewardCompleted.Text = tier.rewardGold.ToString(CultureInfo.InvariantCulture);
        groupProcess.SetActive(!IsReached);
        groupCompleted.SetActive(IsReached);
        progress.Value = (float)Count / tier.counter;
        numbers.Text = $"{QUtil.GetStringFormatNum(Count)} / {QUtil.GetStringFormatNum(tier.counter)}";
    }

    /// <summary>Updates the counter from the player's guns and rank, because earlier progress counts, too.</summary>
    void UpdateCounter(AchievementRecord tier)
    {
        if (Type >= AchievementType.UpgradeGun_01_ToLevel)
            Game.achievementManager.OrNull()?.CheckProperty(Type, QUtil.GetLevelItem(tier.IdObject));
        else if (Type is AchievementType.ReachRank or AchievementType.UnlockBoost or AchievementType.UnlockGun)
            Game.achievementManager.OrNull()?.CheckProperty(Type, Game.level);
    }

    [Message]
    public void OnBtnRewardClick()
    {
        if (!IsReached || achieRecord is not { } tier)
            return;
        // The next tier is chosen before the animation, because a repeating one would be lost if the game ended during it.
        Record.listAchievedId!.Add(tier.achievementId);
        Record.currAchievementData![Type] = 0;
        var next = Tables.configAchievement.GetNextAchievementById(tier.achievementId);
        Game.Grant(new Reward(RewardKind.Gold, tier.rewardGold), "achievement");
        Game.CallAchievementComplete();
        Report(tier);
        groupCompleted.SetActive(false);
        parentHandler.OrNull()?.RefreshSkull();
        Tween.MoveLocal(Transform, Transform.LocalPosition with { X = SlideDistance }, SlideSeconds).Then(() => ShowNext(tier, next));
    }

    static void Report(AchievementRecord tier)
    {
        if (Game.trackingManager.OrNull() is not { } tracking)
            return;
        tracking.AchievementRewarded(tier);
        tracking.LogGA_SourceGold(tier.rewardGold, TrackingManager.GAGameLocation.ACHIEVEMENT);
        tracking.LogFBReceiveGold(TrackingManager.GoldReceivedSource.ACHIEVEMENT, tier.rewardGold);
    }

    void ShowNext(AchievementRecord claimed, AchievementRecord? next)
    {
        if (achieRecord != claimed)
            return;                                 // the list has been reopened meanwhile
        Show(next);
        SceneObject.SetActive(next != null);
        parentHandler.OrNull()?.Resort();
        Transform.LocalPosition = Transform.LocalPosition with { X = -SlideDistance };
        Tween.MoveLocal(Transform, Transform.LocalPosition with { X = 0 }, SlideSeconds);
    }
}
