namespace QProject;

/// <summary>What has to be done to win a battle.</summary>
public enum ChallengeType
{
    ClearTheMap = 1,
    Survive = 2,
    KillZombieByType = 3,
    KillAnyZombie = 4,
    FindAndKill = 5,
    Protect = 6,
    KillZombieAsMostAsPossible = 7,
}
