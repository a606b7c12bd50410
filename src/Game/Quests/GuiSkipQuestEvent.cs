using Morvane.Engine;

namespace QProject;

/// <summary>Offers to complete a quest for gold.</summary>
public sealed class GuiSkipQuestEvent : Component
{
    public Label questDesc;
    public TagButton cost;

    [Runtime] public QuestRecord? questRecord;

    protected override void OnCreated() => Game.LevelChange += LevelChange;

    protected override void OnRemoved() => Game.OrNull()?.LevelChange -= LevelChange;

    public void Show(int quest)
    {
        SceneObject.SetActiveWithChildren(true);
        questRecord = Tables.configQuest.GetQuest(quest);
        questDesc.Text = questRecord?.Description ?? "";
        cost.Price = QUtil.GetStringFormatNum(questRecord?.costSkip ?? 0);
    }

    [Message]
    public void OnBtnYes()
    {
        if (questRecord is not { } quest)
            return;
        if (Game.questManager.OrNull()?.GetQuestData(quest.questId) is { IsDone: true })
        {
            Close(quest.questId);                   // finished by a purchase made meanwhile
            return;
        }
        if (!Game.CanPay(quest.costSkip, PriceType.PriceTypePay))
            return;
        Game.Pay(quest.costSkip, PriceType.PriceTypePay);
        if (Game.isSpentGoldSuccess)
            Game.trackingManager.OrNull()?.SpentGold("AutoCompleteQuest", $"Quest_{quest.questId}", quest.costSkip);
        Game.questManager.OrNull()?.SetCompletedQuest(quest.questId);
        Game.trackingManager.OrNull()?.QuestCompleted(quest, isSkipped: true, quest.costSkip, PriceType.PriceTypePay);
        Game.ReportPurchase(DNATransactionBuy.QUEST, new(DNAPackageType.VIRTUAL_ITEM, "AutoCompleteQuest", "GRIND", 1),
            DNAPackageReward.FromPrice(PriceType.PriceTypePay, quest.costSkip));
        Game.IncreaseTrackingTotalSkipQuest(1);
        Close(quest.questId);
    }

    [Message]
    public void OnBtnNo() => Close(questRecord?.questId ?? 0);

    void LevelChange()
    {
        if (SceneObject.ActiveInHierarchy)
            Close(-1);
    }

    static void Close(int quest) => Screens.Hide(Screens.guiSkipQuest, quest);
}
