namespace QProject;

/// <summary>The goal of a battle, and how far it is reached.</summary>
public sealed class ChallengeChecker
{
    public ChallengeType challengeType = ChallengeType.ClearTheMap;

    /// <summary>The kind that counts for <see cref="ChallengeType.KillZombieByType"/>.</summary>
    public ZombieModel killZombieType;
    public float CountTarget;

    /// <summary>Text id of the name of who is to be protected.</summary>
    public int victimNameId;

    /// <summary>Seconds that are left.</summary>
    public float SurviveTime;

    /// <summary>Kills of the kind that counts, and of any.</summary>
    public int KillZombieByType, KillZombie;
    public ChallengeFailedCondtion failedCondition;

    /// <summary>How many zombies may still escape.</summary>
    public int failedParam;

    public void Init(ConfigChallengeMissionRecord challenge)
    {
        KillZombieByType = KillZombie = 0;
        SurviveTime = CountTarget = challenge.count;
        challengeType = (ChallengeType)challenge.challengetype;
        killZombieType = (ZombieModel)challenge.zombie;
        victimNameId = challenge.victimenameid;
        failedCondition = (ChallengeFailedCondtion)challenge.failedcondition;
        failedParam = challenge.failedconditionparam;
    }
}
