namespace QProject;

/// <summary>Texts for the goal of a battle: the whole goal before it, and what is left of it during the battle.</summary>
public static class GoalTexts
{
    public static string DescribeGoal(ConfigChallengeMissionRecord goal) => (ChallengeType)goal.challengetype switch
    {
        ChallengeType.Survive => QUtil.ParseString(TextId.Survive, goal.count),
        ChallengeType.KillZombieByType => QUtil.ParseString(TextId.KillKind, goal.count, GetKindName((ZombieModel)goal.zombie)),
        var type => DescribeSimpleGoal(type, goal.count, goal.victimenameid),
    };

    /// <summary>Returns what is left of the goal during a battle.</summary>
    public static string Left(ChallengeChecker goal) => goal.challengeType switch
    {
        ChallengeType.Survive => QUtil.ParseString(TextId.SurviveTimeLeft, QUtil.SecondToShortString((int)MathF.Ceiling(Math.Max(0, goal.SurviveTime)))),
        ChallengeType.KillZombieByType =>
            QUtil.ParseString(TextId.KillKindLeft, GetKindName(goal.killZombieType), Math.Max(0, (int)goal.CountTarget - goal.KillZombieByType)),
        ChallengeType.KillZombieAsMostAsPossible => QUtil.GetString(TextId.KillAsManyAsYouCan),
        var type => DescribeSimpleGoal(type, (int)(goal.CountTarget - goal.KillZombie), goal.victimNameId),
    };

    /// <summary>Returns the warning about zombies that escape.</summary>
    public static string DescribeAllowedEscapes(ChallengeChecker goal) =>
        goal.failedParam > 1 ? DescribeEscapesLeft(goal) : QUtil.GetString(TextId.NoEscapesAllowed);

    /// <summary>Returns the text with the number of zombies that may still escape.</summary>
    public static string DescribeEscapesLeft(ChallengeChecker goal) => QUtil.ParseString(TextId.EscapesAllowed, goal.failedParam - 1);

    static string DescribeSimpleGoal(ChallengeType type, int kills, int victim) => type switch
    {
        ChallengeType.ClearTheMap => QUtil.GetString(TextId.ClearTheArea),
        ChallengeType.KillAnyZombie => QUtil.ParseString(TextId.ZombiesToKill, kills),
        ChallengeType.FindAndKill => QUtil.ParseString(TextId.FindAndKill, kills),
        ChallengeType.Protect => QUtil.ParseString(TextId.Protect, QUtil.GetString(victim)),
        _ => "",
    };

    static string GetKindName(ZombieModel kind) => QUtil.GetString(ZombieBase.GetStringNameId((int)kind));
}
