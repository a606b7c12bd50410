namespace QProject;

// The challenges. Each gun has one at a time, which pays pieces of a skin and is then replaced by another.
// QSystem.SelectedChallenge.cs contains the challenge that the player has selected.
public sealed partial class QSystem
{
    const string ChallengeCampaign = "ChallengeMode";

    static ConfigChallengeMode ChallengeTable => Tables.configChallengeMode;

    /// <summary>False if the player's A/B campaign has no challenges.</summary>
    public bool HasChallenges => userData.abTestingInfo.GetValueOrDefault(ChallengeCampaign) != "off";

    /// <summary>Whether the challenges are unlocked.</summary>
    public bool CM_IsActive => HasChallenges && userData.level >= QDefine.LEVEL_UNLOCK_CHALLENGE_MODE;

    /// <summary>Id of the challenge of a gun; -1 if it has none.</summary>
    public int GetCurrentChallengeMissionId(int gun) => userData.challengeMode_missions.GetValueOrDefault(gun, -1);

    /// <summary>
    /// Returns the goal of a gun's challenge as text: to clear the place, to survive, or to kill
    /// some of a kind. It is empty for other goals.
    /// </summary>
    public string GetChallengeMissionDes(int gun) =>
        Tables.configChallengeMission.GetConfigByID(ChallengeTable.GetConfigByID(GetCurrentChallengeMissionId(gun))?.challengeid ?? 0)
            is { challengetype: <= (byte)ChallengeType.KillZombieByType } goal
            ? GoalTexts.DescribeGoal(goal)
            : "";

    /// <summary>Draws another challenge for a gun. The gun keeps the current one if there is no other.</summary>
    public void CreateChallengeMission(int gun) => DrawChallenge(gun, GetCurrentChallengeMissionId(gun));

    /// <summary>Draws new challenges for all guns.</summary>
    public void CreateChallengeMission()
    {
        foreach (int gun in QDefine.GunChallengModeUnlocked)
            DrawChallenge(gun, -1);
    }

    /// <summary>Draws challenges for guns that have none, or whose challenge now belongs to another gun.</summary>
    public void CreateMissingChallengeMission()
    {
        foreach (int gun in QDefine.GunChallengModeUnlocked)
            if (ChallengeTable.GetConfigByID(GetCurrentChallengeMissionId(gun))?.gunid != gun)
                DrawChallenge(gun, -1);
    }

    void DrawChallenge(int gun, int except)
    {
        if (ChallengeTable.RandomChallengeMission(gun, except) is not { } drawn)
            return;
        userData.challengeMode_missions[gun] = drawn.ID;
        isGameResourceChanged = true;
    }

    public void CheatNextChallengeMission(int gun) => SelectChallenge(gun, ChallengeTable.GetNextChallengeMission(gun, GetCurrentChallengeMissionId(gun)));

    public void CheatPreChallengeMission(int gun) => SelectChallenge(gun, ChallengeTable.GetPreChallengeMission(gun, GetCurrentChallengeMissionId(gun)));

    void SelectChallenge(int gun, int challenge) => userData.challengeMode_missions[gun] = curChallengeSelect = challenge;
}
