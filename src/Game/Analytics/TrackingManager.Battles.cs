namespace QProject;

public sealed partial class TrackingManager
{
    public void LogStartGameplay() { }

    public void StartMission() { }

    public void EndMission(BattleResult result) { }

    public void LogGA_StartBattle(string mapName, int missionId) { }

    public void LogGA_WinBattle(string mapName, int missionId) { }

    public void LogGA_LoseBattle(string mapName, int missionId) { }

    public void LogFBEnterGuntrialBattle(int battleID, string gunName) { }

    public void LogGA_AbandonBattle(string mapName, int missionId) { }

    public void LogFBEndGuntrialBattle(BattleResult result, int battleID, string gunName) { }

    public void LogFBProgressMissionEndless(int wave) { }

    public void LogFBEndlessReborn(string rebornBy, int wave, int rebornCount) { }

    // Counted within a mission.
    public void GrenadeUsed() { }

    public void AidKitUsed() { }

    public void ReviveIncrease() { }
}
