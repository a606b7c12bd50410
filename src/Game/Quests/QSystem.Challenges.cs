namespace QProject;

/// <summary>
/// The challenges: each gun has one at a time, which pays pieces of a skin and then gives way to another. The other file tells
/// of the one that the player has selected.
/// </summary>
public sealed partial class QSystem
{
    const string ChallengeCampaign = "ChallengeMode";

    static ConfigChallengeMode ChallengeTable => Tables.configChallengeMode;

    /// <summary>A player's A/B campaign may leave him without challenges.</summary>
    public bool HasChallenges => userData.abTestingInfo.GetValueOrDefault(ChallengeCampaign) != "off";

    public bool CM_IsActive => HasChallenges && userData.level >= QDefine.LEVEL_UNLOCK_CHALLENGE_MODE;

    /// <summary>The challenge of a gun; -1 for none.</summary>
    public int GetCurrentChallengeMissionId(int gun) => userData.challengeMode_missions.GetValueOrDefault(gun, -1);

    /// <summary>What a gun's challenge asks for: to clear the place, to survive, or to kill some of a kind. Other goals have no words here.</summary>
    public string GetChallengeMissionDes(int gun) =>
        Tables.configChallengeMission.GetConfigByID(ChallengeTable.GetConfigByID(GetCurrentChallengeMissionId(gun))?.challengeid ?? 0)
            is { challengetype: <= (byte)ChallengeType.KillZombieByType } goal
            ? GoalTexts.Whole(goal)
            : "";

    /// <summary>Gives a gun another challenge than it has. One without a choice keeps its own.</summary>
    public void CreateChallengeMission(int gun) => DrawChallenge(gun, GetCurrentChallengeMissionId(gun));

    /// <summary>Draws anew for all guns.</summary>
    public void CreateChallengeMission()
    {
        foreach (int gun in QDefine.GunChallengModeUnlocked)
            DrawChallenge(gun, -1);
    }

    /// <summary>Draws for the guns whose challenge is missing, or is not theirs any more.</summary>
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
