using System.Globalization;
using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// A quest on the quest screen. When finished, it is claimed automatically: it pays, its skulls fly to the
/// rank, and the next quest takes its place.
/// </summary>
public sealed partial class GuiQuestItem : Component
{
    const float BoostScale = 0.6f;

    public Bar progressBar;
    public Label txtDesc, lbCount;
    public Amount txtPayMoney, lbNumSkull;
    public SceneObject goBoost, tipGO;
    public Sprite spBoost;
    public Label lbNumBoost;

    /// <summary>The button that finishes the quest for gold, with the price.</summary>
    public TagButton skip;

    [Runtime] public GuiQuestEvent? parentHandler;
    [Runtime] public QuestRecord? questRecord;

    /// <summary>The progress shown last, as a fraction. The gain since then is highlighted.</summary>
    [Runtime] public float lastValue;

    QuestData? Quest => questRecord is { } row ? Game.questManager.OrNull()?.GetQuestData(row.questId) : null;

    public void RefreshInfo(int questID)
    {
        Game.PayPendingReward(SkullSource);              // skulls of the previous quest may still be flying
        questRecord = Tables.configQuest.GetQuest(questID);
        groupOB2.SetActive(false);
        bkgFinish.SetActiveWithChildren(Quest is { rewarded: true });
        if (questRecord is not { } row || Quest is not { } quest)
            return;
        ShowProgress(quest);
        txtDesc.Text = row.Description;
        bool isTutorial = QTutorialManager.isTutorialPlay;            // the tutorial blocks the button
        skip.SceneObject.SetActive(!quest.IsDone && !isTutorial);
        skip.Price = QUtil.GetStringFormatNum(row.costSkip);
        lbCount.Text = $"{QUtil.GetStringFormatNum(quest.currCounter)} / {QUtil.GetStringFormatNum(quest.counterObjective)}";
        ItemQuestUpdateReward();
        lbNumSkull.Text = row.skull.ToString(CultureInfo.InvariantCulture);
        goBoost.SetActive(row.idBoost != 0);
        spBoost.SpriteName = row.iconBoost;
        spBoost.Transform.LocalScale = new Vector3(BoostScale);
        lbNumBoost.Text = $"x{row.numBoost}";
        tipGO.SetActive(!isTutorial && parentHandler.OrNull()?.InitInfoTip(row) == true);
        skullNumber.SetActive(true);
    }

    void ShowProgress(QuestData quest)
    {
        float value = (float)quest.currCounter / Math.Max(1, quest.counterObjective);
        if (value < lastValue)
            lastValue = 0;                          // another quest
        (progressBar.Value, progressBar.Gain) = (lastValue, value - lastValue);
        lastValue = value;
    }

    public void ItemQuestUpdateReward()
    {
        if (Quest is { } quest)
            txtPayMoney.Text = QUtil.GetStringFormatNum(quest.rewardPaymentMoney);
    }

    bool IsBusy => parentHandler.OrNull()?.RunningEffect == true || QTutorialManager.isTutorialPlay;

    /// <summary>Offers to finish the quest for gold.</summary>
    [Message]
    public void OnBtnSkipClick()
    {
        if (IsBusy)
            return;
        if (Game.isMaxRank)
            QMessageBox.instance.Refuse(QUtil.GetString(TextId.HighestRank));
        else if (Quest is { IsDone: true })
            QMessageBox.instance.Refuse(QUtil.GetString(TextId.QuestIsDone));
        else if (questRecord is { } row && Quest != null)
            Screens.Show(Screens.guiSkipQuest, row.questId);
    }

    [Message]
    public void ShowTip()
    {
        if (!IsBusy && questRecord is { } row)
            parentHandler.OrNull()?.ShowTip(row);
    }
}
