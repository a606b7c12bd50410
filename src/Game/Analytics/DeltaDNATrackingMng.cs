using Morvane.Engine;

namespace QProject;

/// <summary>
/// The connection to an A/B analytics service. None is connected: calls are ignored, except for three counters.
/// </summary>
public sealed partial class DeltaDNATrackingMng : Component
{
    public int grenadeUsed, aidKitUsed, reviveCounter;

    public void TutorialTrack(string tutorialStepNote, string tutorialStepName) { }

    public void RegisterABTestingType(string campaign, string group) { }

    /// <summary>Called when the player has reached a rank, before the rewards.</summary>
    public void PreLevelUp(int userLevel, LevelUpConfig levelConfig) { }

    public void AchievementQuestRecord(string achievementId, DNAAchievementType achievementType, List<DNAPackageReward> rewards) { }

    /// <summary>Called when the player has used a control.</summary>
    public void UiInteraction(int userLevel, DNAUIAction uiAction, DNAUILocation uiLocation, string uiName, DNAUIType uiType) { }

    public void MissionStarted(bool isTutorial, int missionID, int missionDiff, int missionNo, string locationName) { }

    public void MissionCompleted(bool isTutorial, int missionID, string missionDiff, int missionNo, string locationName, int userLevel,
        List<DNAPackageReward>? rewards, DNABattleStatus battleStatus, string terminalReason, string? missionNamePlus)
    { }

    public void MissionFailed(bool isTutorial, int missionID, int missionDiff, int missionNo, string locationName, int userLevel,
        string terminationReason)
    { }

    public void UseGrenade() => grenadeUsed++;

    public void UseAidKit() => aidKitUsed++;

    public void IncreaseReviveCounter() => reviveCounter++;
}
