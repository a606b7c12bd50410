using System.Globalization;
using Morvane.Engine;

namespace QProject;

/// <summary>A row of <see cref="DrawnQuestList"/>: what to do, what it pays, and the way there. A finished one can be claimed.</summary>
public sealed class DrawnQuestItem : Component
{
    public Label lbDesc;

    /// <summary>What shows while the quest is open, what once it is finished, and the light of one that can be claimed.</summary>
    public SceneObject groupProcess, groupCompleted, goLight;
    public Grid groupReward;
    public ProgressBar progress;

    /// <summary>The gold and the cash that it pays, each a sign with its number.</summary>
    public SceneObject goldIcon, moneyIcon;
    public Label lbRewardGold, lbRewardNumber;
    public SceneObject btnGo;
    public Button btnClaim;
    public TagButton lbClaim;

    [Runtime] public DrawnQuestList? list;
    [Runtime] public DrawnQuestData? data;

    public void Show(DrawnQuestData quest, bool hasWay, string money)
    {
        data = quest;
        lbDesc.Text = quest.DescriptionWithProgress;
        bool isFinished = quest.curCounter >= quest.counterObjective;
        lbRewardGold.Text = quest.rewardGold.ToString(CultureInfo.InvariantCulture);
        lbRewardNumber.Text = money;
        goldIcon.SetActive(quest.rewardGold != 0);
        moneyIcon.SetActive(quest.rewardMoney != 0);
        groupReward.Reposition();
        groupProcess.SetActive(!isFinished);
        groupCompleted.SetActive(isFinished);
        goLight.SetActive(quest.IsDone);
        progress.Value = (float)quest.curCounter / Math.Max(1, quest.counterObjective);
        btnGo.SetActive(!isFinished && hasWay);
        btnClaim.SceneObject.SetActive(isFinished);
        btnClaim.Enabled = !quest.IsClaimed;
        lbClaim.TextId = quest.IsClaimed ? TextId.Claimed : TextId.Claim;
    }

    [Message]
    public void ClaimRewardClick()
    {
        if (data is not { IsDone: true } quest)
            return;
        list.OrNull()?.Claim(quest);
        // Another quest has come into this row: the second half of a double click does not mean its button.
        if (btnGo.ActiveSelf)
            Touching.RestHere();
    }

    [Message]
    public void GoClick()
    {
        if (data is { } quest)
            list.OrNull()?.Go(quest);
    }
}
