namespace QProject;

public sealed partial class TrackingManager
{
    /// <summary>Maximum number of challenges per day, without cheating.</summary>
    const int ChallengesPerDay = 3;

    public void LogFBChallengeModeStartBattle(string battleDifficulty, string whatGunBattle, int freeTurnRemain, int playedCounterPerDay,
        int curGunPieces)
    {
        ReportValues values = new(PlayerValues.NoGun)
        {
            equipment,
            { "challengeDifficulty", battleDifficulty },
            { "challengeGun", whatGunBattle },
            { "freeTurnRemain", freeTurnRemain },
            { "playedCounterPerDay", playedCounterPerDay },
            { "curGunPieces", curGunPieces },
            { "isCheatTurn", playedCounterPerDay > ChallengesPerDay },
        };
        ResetTrackingVariable();
        Send(FBEvent.EVENT_CHALLENGE_START_BATTLE, values);
    }

    public void LogFBChallengeModeEndBattle(string battleDifficulty, string whatGunBattle, string battleResult, int battleId) =>
        Send(FBEvent.EVENT_CHALLENGE_END_BATTLE, new(PlayerValues.NoGun)
        {
            equipment,
            { "challengeDifficulty", battleDifficulty },
            { "challengeGun", whatGunBattle },
            { "battleResult", battleResult },
            { "battleId", battleId },
            { "GrenadeUsed", timesOfUsingGrenade },
            { "AiKitUsed", timesOfUsingAidKit },
            { "ReviveCounter", timesOfRevive },
        });

    /// <summary>Reports that all pieces of a skin have been won.</summary>
    public void LogFBChallengeModeClaimGun(string whatNameOfGun) =>
        Send(FBEvent.EVENT_CHALLENGE_CLAIM_GUN, new(PlayerValues.NoGun) { equipment, { "GunClaimed", whatNameOfGun } });

    public void LogFBEventHalloweenFrankensteinClaimReward(int recordID) => Send(FBEvent.EVENT_FRANK_CLAIM_REWARD, new(PlayerValues.NoGun)
    {
        equipment,
        { "RecordRewardId", recordID },
        { "UserFrankScore", Record.lazyEventFrankensteinScore },
    });
}
