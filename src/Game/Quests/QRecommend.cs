using Morvane.Engine;

namespace QProject;

/// <summary>A box on the map that recommends one quest. A click opens the quest's tab.</summary>
public sealed partial class QRecommend : SingletonMono<QRecommend>
{
    public SceneObject group;
    public Label lbTitle, lbDes;

    /// <summary>The tab of the recommended quest; null before the first one.</summary>
    GuiQuestEvent.QuestSubTab? tab;

    protected override void OnFirstFrame() => HideRecommend();

    public void HideRecommend() => group.SetActive(false);

    public void ShowDailyRecommend(IReadOnlyList<DailyQuestData> dailyQuest)
    {
        if (dailyQuest.Count == 0)
            return;
        var quest = Draw(dailyQuest);
        Show(GuiQuestEvent.QuestSubTab.Daily, QUtil.GetString(TextId.DailyQuestCaption), quest.Description, quest.curCounter, quest.counterObjective);
    }

    public void ShowMainReCommend(IReadOnlyDictionary<int, QuestData> mainQuest)
    {
        if (mainQuest.Count == 0)
            return;
        var quest = Draw([.. mainQuest.Values]);
        Show(GuiQuestEvent.QuestSubTab.Main, QUtil.GetString(TextId.MainQuest),
            Tables.configQuest.GetQuest(quest.questId)?.Description ?? "", quest.currCounter, quest.counterObjective);
    }

    static T Draw<T>(IReadOnlyList<T> quests) => quests[RandomSource.Engine.Next(0, quests.Count)];

    void Show(GuiQuestEvent.QuestSubTab tab, string title, string goal, int count, int required)
    {
        this.tab = tab;
        lbTitle.Text = title;
        lbDes.Text = $"{goal}({count}/{required})";
        group.SetActive(true);
        foreach (var tween in group.GetComponentsInChildren<Tweener>())
            tween.Replay();
    }

    [Message]
    public void RecomentBoxClick()
    {
        if (tab is not { } shown)
            return;
        Screens.guiQuest.ShowQuest(shown);
        Game.trackingManager.OrNull()?.LogFBUIQuestClick("Recommend", shown == GuiQuestEvent.QuestSubTab.Main);
    }
}
