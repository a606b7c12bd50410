namespace QProject;

public sealed partial class TrackingManager
{
    /// <summary>Maximum number of challenges per day, without cheating.</summary>
    const int ChallengesPerDay = 3;

    public void LogFBChallengeModeStartBattle(string battleDifficulty, string gunName, int remainingFreeSpins, int playedCounterPerDay,
        int curGunPieces)
    {
        ReportValues values = new(PlayerValues.NoGun)
        {
            equipment,
            { "challengeDifficulty", battleDifficulty },
            { "challengeGun", gunName },
            { "freeTurnRemain", remainingFreeSpins },
            { "playedCounterPerDay", playedCounterPerDay },
            { "curGunPieces", curGunPieces },
            { "isCheatTurn", playedCounterPerDay > ChallengesPerDay },
        };
        ResetTrackingVariable();
        Send(FBEvent.EVENT_CHALLENGE_START_BATTLE, values);
    }

    public void LogFBChallengeModeEndBattle(string battleDifficulty, string gunName, string battleResult, int battleId) =>
        Send(FBEvent.EVENT_CHALLENGE_END_BATTLE, new(PlayerValues.NoGun)
        {
            equipment,
            { "challengeDifficulty", battleDifficulty },
            { "challengeGun", gunName },
            { "battleResult", battleResult },
            { "battleId", battleId },
            { "GrenadeUsed", timesOfUsingGrenade },
            { "AiKitUsed", timesOfUsingAidKit },
            { "ReviveCounter", timesOfRevive },
        });

    /// <summary>Reports that all pieces of a skin have been won.</summary>
    public void LogFBChallengeModeClaimGun(string gunName) =>
        Send(FBEvent.EVENT_CHALLENGE_CLAIM_GUN, new(PlayerValues.NoGun) { equipment, { "GunClaimed", gunName } });

    public void LogFBEventHalloweenFrankensteinClaimReward(int recordID) => Send(FBEvent.EVENT_FRANK_CLAIM_REWARD, new(PlayerValues.NoGun)
    {
        equipment,
        { "RecordRewardId", recordID },
        { "UserFrankScore", Record.lazyEventFrankensteinScore },
    });
}
