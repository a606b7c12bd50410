namespace QProject;

public sealed partial class TrackingManager
{
    public void LogFBStartMissionEndless(int playPerDay, bool hasBoostNoReload, bool hasNoLitmitBullet) { }

    public void LogFBEndlessReborn(string rebornBy, int currentWave, int rebornCounterPerMatch) { }

    public void LogFBProgressMissionEndless(int crtWave) { }

    public void LogFBMissionEndlessLuckyGift(int deadWave, int payMoneyReceive, int gameMoneyReceive, string itemReceiveName,
        int itemReceiveValue) { }
}
