namespace QProject;

public sealed partial class QSystem
{
    /// <summary>Tokens that were promised in one event are worth nothing in the next.</summary>
    internal void ForgetPromisesOfOtherEvents(bool isOtherEvent, bool isOtherTrial)
    {
        foreach (var rewards in promises.Values)
            rewards.RemoveAll(reward => reward.Kind switch
            {
                RewardKind.EventTokens or RewardKind.BossScore => isOtherEvent,
                RewardKind.TrialTokens or RewardKind.TrialTickets => isOtherTrial,
                _ => false,
            });
    }
}
