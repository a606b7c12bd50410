using Morvane.Engine;

namespace QProject;

// Opens quests, achievements and challenges from the map.
public sealed partial class ControlMap2D
{
    const float RecommendationDelaySeconds = 1.5f;
    const byte ChallengeIcon = 51;

    public RankIconControl rankIconController;
    public SceneObject challengeBtn;

    public GuiQuestEvent guiQuestEvent => Screens.guiQuest;

    /// <summary>Called by points on the map. The argument is not used.</summary>
    [Message] public void Quest(int idMark) => OpenQuest();

    [Message]
    public void OpenQuest()
    {
        if (IsInputBlocked || QTutorialManager.isTutorialPlay)
            return;
        bool showsRankQuests = GuiQuestEvent.NumberOfQuestComplete() > 0 || DailyQuestManager.CountFinishedQuestButNotClaimed() == 0;
        guiQuestEvent.ShowQuest(ShowsEventQuestsFirst ? GuiQuestEvent.QuestSubTab.Event
            : showsRankQuests ? GuiQuestEvent.QuestSubTab.Main
            : GuiQuestEvent.QuestSubTab.Daily);
        if (!ShowsEventQuestsFirst)
            Game.trackingManager.OrNull()?.LogFBUIQuestClick("WorldMap", showsRankQuests);
        Report("Quest");
    }

    /// <summary>Whether a quest of the event can be claimed, but none of the player's rank.</summary>
    static bool ShowsEventQuestsFirst => GuiQuestEvent.NumberOfQuestComplete() == 0 && EventQuestManager.CountFinishedQuestButNotClaimed() > 0
        && Game.lazyEventController.OrNull()?.isValidEventTimeAndDownloadDone() == true;

    /// <summary>Called when the rank badge is clicked.</summary>
    [Message]
    public void LevelInfoClick()
    {
        if (IsInputBlocked || QTutorialManager.isTutorialPlay || QTutorialManager.isActiveTutorial2 || Game.subMapState == SubMapState.MAP_STATE_QUEST)
            return;
        guiQuestEvent.ShowQuest();
        Report("LevelInfos");
    }

    /// <summary>Opens the quests after a battle.</summary>
    public void ShowQuest2() => guiQuestEvent.ShowQuest(ShowsEventQuestsFirst ? GuiQuestEvent.QuestSubTab.Event : GuiQuestEvent.QuestSubTab.Main);

    [Message] public void Achievement(int idMark) => OpenAchievement();

    [Message]
    public void OpenAchievement()
    {
        if (IsInputBlocked || QTutorialManager.isTutorialPlay)
            return;
        Screens.Show(Screens.guiAchievementEventController);
        Report("Achievement");
    }

    [Message] public void Challenge(int idMark) => OpenChallenge();

    [Message]
    public void OpenChallenge()
    {
        if (IsInputBlocked || QTutorialManager.isTutorialPlay)
            return;
        Screens.Show(Screens.guiChallengeEventController);
        Report("Challenge");
    }

    /// <summary>Replaces the challenge icon on the map, which looks different while the mode is locked.</summary>
    void AddChallengeIcon()
    {
        if (Tables.configDefaultIcon.GetConfigByID(ChallengeIcon) is { } icon)
            AddDefaultIconOnMap(icon);
    }

    /// <summary>Recommends a quest, if recommendations are turned on.</summary>
    public void ShowRecommend()
    {
        if (Game.level >= QDefine.MAX_DAILY_MISSION_SHOW && QSystem.useNoticePanelForQuest)
            StartRoutine(TryShowRecommend(RecommendationDelaySeconds));
    }

    static IEnumerator<Wait> TryShowRecommend(float time)
    {
        yield return Wait.Seconds(time);
        if (DailyQuestManager.CountFinishedQuest() < DailyQuestManager.NUM_QUEST_TO_CLAIM_GOLD)
            QRecommend.instance.ShowDailyRecommend(DailyQuestManager.GetIncompleteQuest());
        else
            QRecommend.instance.ShowMainReCommend(Record.questMissionData ?? []);
    }
}
