using System.Globalization;
using Morvane.Engine;

namespace QProject;

/// <summary>The reward for a number of spins: one of the three cards below the progress bar.</summary>
public sealed class SpinMilestone : Component
{
    /// <summary>The number of spins, beside the progress bar.</summary>
    public Label labelMilestone;
    public Sprite iconRewardMilestone;
    public Label labelRewardMilestone;
    public TagButton btnClaim;

    public void Show(ConfigTGBonusRuleData rule, int spins, bool isClaimed)
    {
        bool isReached = spins >= rule.numSpin;
        labelMilestone.Text = rule.numSpin.ToString(CultureInfo.InvariantCulture);
        labelMilestone.Color = isReached ? Palette.Blood : Palette.Bone;
        iconRewardMilestone.SpriteName = rule.icon;
        labelRewardMilestone.Text = QUtil.GetStringFormatNum(rule.rewardvalue);
        labelRewardMilestone.Color = rule.rewardtype == 1 ? Palette.Gold : Palette.Cash;
        SetClaim(isReached && !isClaimed, isReached ? QUtil.GetString(isClaimed ? TextId.Claimed : TextId.Claim) : $"{spins}/{rule.numSpin}");
    }

    public void ShowClaimed() => SetClaim(canClaim: false, QUtil.GetString(TextId.Claimed));

    void SetClaim(bool canClaim, string text)
    {
        btnClaim.Text = text;
        btnClaim.Kind = canClaim ? ButtonKind.Go : ButtonKind.Steel;
        btnClaim.GetComponent<Button>()!.Enabled = canClaim;
    }
}
