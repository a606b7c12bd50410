using Morvane.Engine;

namespace QProject;

/// <summary>The channel to an A/B-analytics service. None is attached: what it is told ends here, but for three counts.</summary>
public sealed partial class DeltaDNATrackingMng : Component
{
    public int grenadeUsed, aidKitUsed, reviveCounter;

    public void Init(string? ddsdk_user_id) { }

    public void RecordEvent(string eventName, Dictionary<string, object?> paramaters) { }

    public bool canPushLogPerDay(string log, int maxPerDay) => false;

    public void EnterGame(DNAStatusSaveLoadWhenEntered loadStatus, int userLevel, int xp, int gameMoney, int tapjoyMoney, int payMoney,
        int grenadesCount, int aidKitCount, int crtLevelBossMission, int crtIdxMission) { }

    public void TutorialTrack(string tutorialStepNote, string tutorialStepName) { }

    public void RegisterABTestingType(string campaign, string group) { }

    /// <summary>The player has reached a rank, whose rewards come next.</summary>
    public void PreLevelUp(int userLevel, LevelUpConfig levelConfig) { }

    public void LevelUp(int userLevel, List<DNAPackageReward> rewards) { }

    public void AchievementQuestRecord(string achievementId, DNAAchievementType achievementType, List<DNAPackageReward> rewards) { }

    public void SocialConnect(string connectedUserID, string socialAlias, string socialPlatform, DNASocialAction socialAction,
        DNASocialActionReason socialActionReason) { }

    /// <summary>The player used a control of a screen.</summary>
    public void UiInteraction(int userLevel, DNAUIAction uiAction, DNAUILocation uiLocation, string uiName, DNAUIType uiType) { }

    public void MissionStarted(bool isTutorial, int missionID, int missionDiff, int missionNo, string locationName) { }

    public void MissionCompleted(bool isTutorial, int missionID, string missionDiff, int missionNo, string locationName, int userLevel,
        List<DNAPackageReward>? rewards, DNABattleStatus battleStatus, string terminalReason, string? missionNamePlus) { }

    public void MissionFailed(bool isTutorial, int missionID, int missionDiff, int missionNo, string locationName, int userLevel,
        string terminationReason) { }

    public void PowerupUsed(DNAPowerupName name, int numRequired, int numRemain, int userLevel) { }

    public void UseGrenade() => grenadeUsed++;

    public void UseAidKit() => aidKitUsed++;

    public void IncreaseReviveCounter() => reviveCounter++;
}
