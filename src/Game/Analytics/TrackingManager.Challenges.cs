namespace QProject;

public sealed partial class TrackingManager
{
    public void LogFBChallengeModeStartBattle(string battleDifficulty, string whatGunBattle, int freeTurnRemain, int playedCounterPerDay,
        int curGunPieces) { }

    public void LogFBChallengeModeEndBattle(string battleDifficulty, string whatGunBattle, string battleResult, int battleId) { }

    public void LogFBChallengeModeClaimGun(string whatNameOfGun) { }

    public void LogFBChallengeBuyTurn(int playedCounterPerDay, int boughtThisPerDay) { }

    public void LogFBEventHalloweenFrankensteinClaimReward(int recordID) { }
}
