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
            yourscore = QUtil.GetString(5592);
        specialWeaponChallengeScore += score;
        lbSpecialWeaponChallengeScore.OrNull()?.Text = $"{yourscore} {specialWeaponChallengeScore}";
    }

    public void UpdateChallengeStatus(ChallengeChecker? status)
    {
        if (ChallengeObjective != null && status != null && Describe(status) is { } text)
            ChallengeObjective!.Text = text;
    }

    static string? Describe(ChallengeChecker status) => status.challengeType switch
    {
        ChallengeType.ClearTheMap when Game.Mode is SniperMode => QUtil.GetString(5317),
        ChallengeType.Survive => QUtil.ParseString(5329, QUtil.SecondToShortString((int)status.SurviveTime)),
        ChallengeType.KillZombieByType => QUtil.ParseString(5328, QUtil.GetString(ZombieBase.GetStringNameId((int)status.killZombieType)),
            Math.Max(0, (int)status.CountTarget - status.KillZombieByType)),
        ChallengeType.KillAnyZombie => QUtil.ParseString(2101, (int)(status.CountTarget - status.KillZombie)),
        ChallengeType.FindAndKill => QUtil.ParseString(5501, (int)(status.CountTarget - status.KillZombie)),
        ChallengeType.Protect => QUtil.ParseString(5500, QUtil.GetString(status.victimNameId)),
        ChallengeType.KillZombieAsMostAsPossible => QUtil.GetString(5604),
        _ => null,
    };
}
