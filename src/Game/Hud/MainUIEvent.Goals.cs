using Morvane.Engine;

namespace QProject;

// The text with the goal of the battle, and the score of the crossbow trials.
public sealed partial class MainUIEvent
{
    public Label? ChallengeObjective;

    /// <summary>The object with the score and its icon.</summary>
    public SceneObject? goSpecialWeaponChallengeScore;
    public Label? lbSpecialWeaponChallengeScore;
    [Runtime] public int specialWeaponChallengeScore;

    string yourscore = "";

    void SetUpTrial()
    {
        goSpecialWeaponChallengeScore.OrNull()?.SetActive(
            Game.Mode is { LendsArrows: true, HasLimitedArrows: false });
        specialWeaponChallengeScore = 0;
        if (Game.Mode.LendsArrows)
            AddSpecialWeaponTrialScore(0);
    }

    public void AddSpecialWeaponTrialScore(int score)
    {
        if (yourscore == "")
            yourscore = QUtil.GetString(TextId.TargetScore);
        specialWeaponChallengeScore += score;
        lbSpecialWeaponChallengeScore.OrNull()?.Text = $"{yourscore} {specialWeaponChallengeScore}";
    }

    /// <summary>
    /// Updates the text of the goal. That all zombies have to be killed is only shown in the
    /// sniper mode, because it is obvious elsewhere.
    /// </summary>
    public void UpdateChallengeStatus(ChallengeChecker? status)
    {
        if (status != null && (Game.Mode is SniperMode || status.challengeType != ChallengeType.ClearTheMap))
            ChallengeObjective.OrNull()?.Text = GoalTexts.Left(status);
    }
}
