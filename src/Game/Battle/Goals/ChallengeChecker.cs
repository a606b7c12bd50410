namespace QProject;

/// <summary>The goal of a battle, and the progress towards it.</summary>
public sealed class ChallengeChecker
{
    public ChallengeType challengeType = ChallengeType.ClearTheMap;

    /// <summary>The kind that counts for <see cref="ChallengeType.KillZombieByType"/>.</summary>
    public ZombieModel killZombieType;
    public float CountTarget;

    /// <summary>Text id of the victim's name.</summary>
    public int victimNameId;

    /// <summary>Seconds that are left.</summary>
    public float SurviveTime;

    /// <summary>Number of kills of the required kind, and of any kind.</summary>
    public int KillZombieByType, KillZombie;
    public ChallengeFailedCondtion failedCondition;

    /// <summary>Number of escapes that lose the battle: one more than are still allowed.</summary>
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
