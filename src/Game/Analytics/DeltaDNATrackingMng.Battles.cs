namespace QProject;

public sealed partial class DeltaDNATrackingMng
{
    public void MissionStarted(bool isTutorial, int missionID, int missionDiff, int missionNo, string locationName) { }

    public void MissionCompleted(bool isTutorial, int missionID, string missionDiff, int missionNo, string locationName, int userLevel,
        List<DNAPackageReward>? rewards, DNABattleStatus battleStatus, string terminalReason, string? missionNamePlus) { }

    public void MissionFailed(bool isTutorial, int missionID, int missionDiff, int missionNo, string locationName, int userLevel,
        string terminationReason) { }

    public void UseGrenade() { }

    public void UseAidKit() { }
}
