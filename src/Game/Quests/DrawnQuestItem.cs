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

    /// <summary>How much gold and cash it pays, each behind its sign.</summary>
    public Label lbGold, lbMoney;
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
        lbGold.Text = quest.rewardGold.ToString(CultureInfo.InvariantCulture);
        lbMoney.Text = money;
        lbGold.Transform.Parent!.SceneObject.SetActive(quest.rewardGold != 0);
        lbMoney.Transform.Parent!.SceneObject.SetActive(quest.rewardMoney != 0);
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
        if (data is { IsDone: true } quest)
            list.OrNull()?.Claim(quest);
    }

    [Message]
    public void GoClick()
    {
        if (data is { } quest)
            list.OrNull()?.Go(quest);
    }
}
