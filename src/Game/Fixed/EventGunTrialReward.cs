namespace QProject;

/// <summary>A reward of the crossbow trial, as a list shows it.</summary>
/// <param name="rewardId">An <see cref="EventGunTrialRewardEnum"/>.</param>
public sealed record EventGunTrialReward(int rewardId, int amount, string icon)
{
    public string DebugStr => $"R:{(EventGunTrialRewardEnum)rewardId};V:{amount}";
}
