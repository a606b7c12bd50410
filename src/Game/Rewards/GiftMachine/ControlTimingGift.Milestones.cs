using System.Globalization;
using Morvane.Engine;

namespace QProject;

// Rewards for many spins. When all three are claimed, the count restarts.
public sealed partial class ControlTimingGift
{
    /// <summary>Length and left end of the progress bar, in units of the dialog.</summary>
    const float spinProgressBarW = 450, spinProgressBarStartX = -235;

    public SceneObject popupProgressBonusSpin;
    public ProgressBar progressSpin;
    public Tag rewardTitle;
    public Label rewardCaption;
    public List<SpinMilestone> milestones;

    /// <summary>Number of rewards that can be claimed, on the button that opens them.</summary>
    public Badge claimable;

    [Message]
    public void OnShowSpinInfo()
    {
        popupProgressBonusSpin.SetActive(true);
        UpdateSpinProgressInfo();
    }

    [Message] public void OnHideSpinInfo() => popupProgressBonusSpin.SetActive(false);

    public void UpdateSpinProgressInfo()
    {
        rewardTitle.Text = QUtil.GetString(TextId.SpinRewards);
        rewardCaption.Text = QUtil.GetString(TextId.SpinMilestones);
        var rules = Tables.configTGBonusRule.GetAllConfig();
        if (rules.Count < milestones.Count)
            return;
        for (int index = 0; index < milestones.Count; index++)
            milestones[index].Show(rules[index], Record.totalSpinCount, Claimed(index));
        CalculateMilestonePosition(rules);
        progressSpin.Value = (float)Record.totalSpinCount / MaxNumSpinBonusRule(rules);
    }

    void CalculateMilestonePosition(List<ConfigTGBonusRuleData> rules)
    {
        for (int index = 0; index < milestones.Count; index++)
        {
            var label = milestones[index].labelMilestone.Transform;
            float fraction = (float)rules[index].numSpin / MaxNumSpinBonusRule(rules);
            label.LocalPosition = label.LocalPosition with { X = fraction * spinProgressBarW + spinProgressBarStartX };
        }
    }

    void CountClaimable()
    {
        var rules = Tables.configTGBonusRule.GetAllConfig();
        int count = Enumerable.Range(0, milestones.Count).Count(index => CanClaim(rules, index));
        claimable.Text = count > 0 ? count.ToString(CultureInfo.InvariantCulture) : "";
    }

    bool CanClaim(List<ConfigTGBonusRuleData> rules, int index) =>
        rules.Count >= milestones.Count && Record.totalSpinCount >= rules[index].numSpin && !Claimed(index);

    static int MaxNumSpinBonusRule(List<ConfigTGBonusRuleData> rules) => rules.Count == 0 ? 0 : rules.Max(static rule => rule.numSpin);

    static ref bool Claimed(int index)
    {
        switch (index)
        {
            case 0: return ref Record.receiveMilestone01;
            case 1: return ref Record.receiveMilestone02;
            default: return ref Record.receiveMilestone03;
        }
    }

    [Message] public void OnClaimMilestoneReward01() => Claim(0);

    [Message] public void OnClaimMilestoneReward02() => Claim(1);

    [Message] public void OnClaimMilestoneReward03() => Claim(2);

    void Claim(int index)
    {
        var rules = Tables.configTGBonusRule.GetAllConfig();
        if (!CanClaim(rules, index))
            return;
        Claimed(index) = true;
        if (RewardCodes.FromMilestone(rules[index]) is { } reward)
            Game.Grant(reward, $"spin milestone {index + 1}");
        milestones[index].ShowClaimed();
        ResetMilestone();
        CountClaimable();
    }

    static void ResetMilestone()
    {
        if (Record is not { receiveMilestone01: true, receiveMilestone02: true, receiveMilestone03: true })
            return;
        Record.receiveMilestone01 = Record.receiveMilestone02 = Record.receiveMilestone03 = false;
        Record.totalSpinCount = 0;
    }

    /// <summary>Schedules a reminder of the next free spin.</summary>
    public void NotificationListener()
    {
        if (Game.IsNeedCheckFreeSpin())
            LocalNotificationManager.instance.PushNotificationCasino(currentRemainTime);
    }
}
