using System.Globalization;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// A row of <see cref="DrawnQuestList"/>: a quest, its reward, and the button that
/// opens its mission or screen, or claims it.
/// </summary>
public sealed class DrawnQuestItem : Component
{
    public Label lbDesc;

    /// <summary>Shown while the quest is open, once it is finished, and while it can be claimed.</summary>
    public SceneObject groupProcess, groupCompleted, goLight;
    public Grid groupReward;
    public ProgressBar progress;

    /// <summary>Icons for the gold and the cash of the reward.</summary>
    public SceneObject goldIcon, moneyIcon;

    /// <summary>The amounts of gold and of cash.</summary>
    public Label lbRewardGold, lbRewardNumber;

    public SceneObject btnGo;
    public Button btnClaim;
    public TagButton lbClaim;

    [Runtime] public DrawnQuestList? list;
    [Runtime] public DrawnQuestData? data;

    public void Show(DrawnQuestData quest, bool canOpen, string moneyText)
    {
        data = quest;
        lbDesc.Text = quest.DescriptionWithProgress;
        bool isFinished = quest.curCounter >= quest.counterObjective;
        lbRewardGold.Text = quest.rewardGold.ToString(CultureInfo.InvariantCulture);
        lbRewardNumber.Text = moneyText;
        goldIcon.SetActive(quest.rewardGold != 0);
        moneyIcon.SetActive(quest.rewardMoney != 0);
        groupReward.Reposition();
        groupProcess.SetActive(!isFinished);
        groupCompleted.SetActive(isFinished);
        goLight.SetActive(quest.IsClaimable);
        progress.Value = (float)quest.curCounter / Math.Max(1, quest.counterObjective);
        btnGo.SetActive(!isFinished && canOpen);
        btnClaim.SceneObject.SetActive(isFinished);
        btnClaim.Enabled = !quest.IsClaimed;
        lbClaim.TextId = quest.IsClaimed ? TextId.Claimed : TextId.Claim;
    }

    [Message]
    public void ClaimRewardClick()
    {
        if (data is not { IsClaimable: true } quest)
            return;
        list.OrNull()?.Claim(quest);
        // If another quest has moved into this row, the second click of a double click must not press its button.
        if (btnGo.ActiveSelf)
            PointerEvents.IgnoreDoubleClick();
    }

    [Message]
    public void GoClick()
    {
        if (data is { } quest)
            list.OrNull()?.Go(quest);
    }
}
