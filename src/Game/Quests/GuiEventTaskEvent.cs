using System.Globalization;
using Morvane.Engine;

namespace QProject;

/// <summary>The tab with the quests of a running event, and the crates that their tokens open.</summary>
public sealed class GuiEventTaskEvent : DrawnQuestList
{
    private protected override IReadOnlyList<DrawnQuestData> Sort()
    {
        Record.eventQuestData.Sort(DrawnQuestData.Compare);
        return Record.eventQuestData;
    }

    private protected override bool CanOpen(DrawnQuestData quest) =>
        EventQuestManager.GetQuestAction(((EventQuestData)quest).questType) != DailyQuestAction.NONE;

    /// <summary>An item of the event doubles the reward of every quest.</summary>
    private protected override string GetMoneyText(DrawnQuestData quest) =>
        quest.rewardMoney.ToString(CultureInfo.InvariantCulture) + (Record.havex2Token ? "x2" : "");

    internal override void Go(DrawnQuestData quest) => Game.eventQuestManager!.ExecuteQuest((EventQuestData)quest);

    internal override void Claim(DrawnQuestData quest) => Game.eventQuestManager!.Claim((EventQuestData)quest);

    public void Show()
    {
        Record.eventQuestNewFeature = false;
        Game.CallQuestComplete();
        Refresh();
        MoveToUnclaimedQuest(0);
        btnRefresh.SetActive(Game.isUseCheat);
    }

    private protected override void ShowBigReward()
    {
        int done = EventQuestManager.CountFinishedQuest(), needed = EventQuestManager.NUM_QUEST_TO_CLAIM_GOLD;
        ShowBigReward(done, needed, EventQuestManager.GOLD_FINISH_ALL_QUEST, Record.eventQuestClaimedBigReward);
        lbAllReward.SceneObject.SetActive(done < needed);
        lbComplete.TextId = TextId.EventQuestsAreDone;
        lbComplete.SceneObject.SetActive(done >= needed);
    }

    [Message]
    public void ClaimAllClick()
    {
        Game.eventQuestManager!.ClaimBigReward();
        ShowBigReward();
    }

    /// <summary>Opens the event's crates.</summary>
    [Message]
    public void GOClick()
    {
        Screens.guiQuest.Hide(isGoToEventUI: LiveEvents.isValidEventTimeAndDownloadDone());     // the event may have ended meanwhile
        GuiManager.FindMap()?.SceneObject.Send("OpenHalloweenEvent");
    }

    [Message]
    public void RefreshClick()
    {
        Game.eventQuestManager!.Init(force: true);
        Show();
    }
}
