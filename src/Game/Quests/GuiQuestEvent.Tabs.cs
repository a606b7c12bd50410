using System.Globalization;
using Morvane.Engine;

namespace QProject;

// The tabs: rank quests, daily quests, and quests of a running event.
public sealed partial class GuiQuestEvent
{
    /// <summary>The values are indices into <see cref="goQuestTabs"/>.</summary>
    public enum QuestSubTab { Main = 0, Daily = 1, Event = 2 }

    public SceneObject[] goQuestTabs = [];
    public Badge lbNotify_Daily, lbNotify_Event;

    /// <summary>The panels of the tabs. The first two belong to the rank quests.</summary>
    public SceneObject goInfoPanel, goQuestPanel, goDailyPanel, goEventPanel;
    public GuiDailyTaskEvent dailytask;

    /// <summary>Created when its tab is first opened, because there is usually no event.</summary>
    [Runtime] public GuiEventTaskEvent? eventtask;

    /// <summary>Shown instead of the daily quests until the player has reached the required rank.</summary>
    public SceneObject lockDailyQuest;
    public Label lockDailyQuestTxt1, lockDailyQuestTxt2;
    public SceneObject dailyQuestReward, dailyQuestTemp;

    static bool HasEvent => Game.lazyEventController.OrNull()?.isValidEventTimeAndDownloadDone() == true && EventStatics.Form == EventForm.FORM1;

    [Message] public void QuestClick() => ChangeTab(QuestSubTab.Main);

    [Message] public void DailyClick() => ChangeTab(QuestSubTab.Daily);

    [Message] public void EventClick() => ChangeTab(QuestSubTab.Event);

    void ChangeTab(QuestSubTab tab)
    {
        if (RunningEffect)
            return;
        Game.trackingManager.OrNull()?.LogFBUIQuestClick(tab == QuestSubTab.Event ? "EventArea" : "QuestArea", tab == QuestSubTab.Main);
        ShowTab(tab);
    }

    void ShowTab(QuestSubTab tab)
    {
        goInfoPanel.SetActive(tab == QuestSubTab.Main);
        goQuestPanel.SetActive(tab == QuestSubTab.Main);
        goDailyPanel.SetActive(tab == QuestSubTab.Daily);
        goEventPanel.SetActive(tab == QuestSubTab.Event);
        for (int i = 0; i < goQuestTabs.Length; i++)
            goQuestTabs[i].GetComponentInChildren<Button>(true)!.Enabled = i != (int)tab;
        switch (tab)
        {
            case QuestSubTab.Main:
                CheckLevelUp();
                break;
            case QuestSubTab.Daily:
                ShowDailyQuests();
                break;
            case QuestSubTab.Event:
                eventtask ??= Resources.Template("Prefab/UI/Quest/EventQuests")!.Create(goEventPanel.Transform).GetComponent<GuiEventTaskEvent>()!;
                eventtask.Show();
                break;
        }
    }

    void ShowDailyQuests()
    {
        bool isOpen = Game.level >= QDefine.MAX_DAILY_MISSION_SHOW;
        dailyQuestReward.SetActive(isOpen);
        dailyQuestTemp.SetActive(isOpen);
        lockDailyQuest.SetActive(!isOpen);
        lockDailyQuestTxt1.Text = QUtil.ParseString(TextId.UnlocksAtRank, QDefine.MAX_DAILY_MISSION_SHOW);
        lockDailyQuestTxt2.TextId = TextId.HowToReachRank;
        if (isOpen)
            dailytask.Show();
        else
            dailytask.btnRefresh.SetActive(false);
    }

    /// <summary>Updates the tabs. Without an event, its tab is hidden.</summary>
    void ShowTabs()
    {
        goQuestTabs[(int)QuestSubTab.Event].SetActive(HasEvent);
        lbNotify_Event.SceneObject.SetActive(HasEvent);
        UpdateDailyQuestNotify();
        UpdateEventQuestNotify();
    }

    public void UpdateDailyQuestNotify()
    {
        lbNotify_Daily.Text = GetBadgeText(
            Record.dailyQuestNewFeature && Record.level >= QDefine.MAX_DAILY_MISSION_SHOW, DailyQuestManager.CountFinishedQuestButNotClaimed());
        if (goDailyPanel.ActiveInHierarchy)
            dailytask.Refresh();
    }

    public void UpdateEventQuestNotify()
    {
        lbNotify_Event.Text = GetBadgeText(Record.eventQuestNewFeature, EventQuestManager.CountFinishedQuestButNotClaimed());
        if (goEventPanel.ActiveInHierarchy)
            eventtask.OrNull()?.Refresh();
    }

    static string GetBadgeText(bool isNew, int ready) =>
        isNew ? QUtil.GetString(TextId.New) : ready > 0 ? ready.ToString(CultureInfo.InvariantCulture) : "";
}
