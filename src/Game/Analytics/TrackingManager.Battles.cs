namespace QProject;

public sealed partial class TrackingManager
{
    public enum BattleResult { WON = 0, LOST = 1, CANCELLED = 2 }

    bool isGunTrainMission;

    /// <summary>Whether a battle runs that began with a lent gun.</summary>
    public bool isMissionGunTrain() => isGunTrainMission;

    public void LogStartGameplay() { }

    public void LogStartBattle() { }

    public void EndMission(BattleResult result) { }

    public void LogEndBattle(string battleStatus, string? userId, int battleId, int battleDiff) { }

    public void LogFBEnterGuntrialBattle(int battleID, string gunName) => isGunTrainMission = true;

    public void LogFBEndGuntrialBattle(BattleResult result, int battleID, string gunName) => isGunTrainMission = false;

    /// <summary>A death had to be ended by force: its clip never reported.</summary>
    public void LogFBForceKillZomebie() { }
}
