namespace QProject;

/// <summary>Words for what a battle asks for: the whole goal before it, and what is left of it while it is fought.</summary>
public static class GoalTexts
{
    public static string Whole(ConfigChallengeMissionRecord goal) => (ChallengeType)goal.challengetype switch
    {
        ChallengeType.Survive => QUtil.ParseString(5318, goal.count),
        ChallengeType.KillZombieByType => QUtil.ParseString(5322, goal.count, NameOf((ZombieModel)goal.zombie)),
        var type => Plain(type, goal.count, goal.victimenameid),
    };

    public static string Left(ChallengeChecker goal) => goal.challengeType switch
    {
        ChallengeType.Survive => QUtil.ParseString(5329, QUtil.SecondToShortString((int)goal.SurviveTime)),
        ChallengeType.KillZombieByType =>
            QUtil.ParseString(5328, NameOf(goal.killZombieType), Math.Max(0, (int)goal.CountTarget - goal.KillZombieByType)),
        ChallengeType.KillZombieAsMostAsPossible => QUtil.GetString(5604),
        var type => Plain(type, (int)(goal.CountTarget - goal.KillZombie), goal.victimNameId),
    };

    static string Plain(ChallengeType type, int kills, int victim) => type switch
    {
        ChallengeType.ClearTheMap => QUtil.GetString(5317),
        ChallengeType.KillAnyZombie => QUtil.ParseString(2101, kills),
        ChallengeType.FindAndKill => QUtil.ParseString(5501, kills),
        ChallengeType.Protect => QUtil.ParseString(5500, QUtil.GetString(victim)),
        _ => "",
    };

    static string NameOf(ZombieModel kind) => QUtil.GetString(ZombieBase.GetStringNameId((int)kind));
}
