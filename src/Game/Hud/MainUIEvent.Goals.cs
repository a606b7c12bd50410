using Morvane.Engine;

namespace QProject;

/// <summary>The line that says what the battle is about, and the score of the crossbow trials.</summary>
public sealed partial class MainUIEvent
{
    public Label? ChallengeObjective;

    /// <summary>The score, with its place and its picture.</summary>
    public SceneObject? goSpecialWeaponChallengeScore;
    public Label? lbSpecialWeaponChallengeScore;
    [Runtime] public int specialWeaponChallengeScore;

    string yourscore = "";

    void SetUpTrial()
    {
        goSpecialWeaponChallengeScore.OrNull()?.SetActive(
            Game.Mode is { LendsArrows: true, CountsArrows: false });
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

    /// <summary>That the dead have to be cleared away is said to snipers only: elsewhere it goes without saying.</summary>
    public void UpdateChallengeStatus(ChallengeChecker? status)
    {
        if (status != null && (Game.Mode is SniperMode || status.challengeType != ChallengeType.ClearTheMap))
            ChallengeObjective.OrNull()?.Text = GoalTexts.Left(status);
    }
}
