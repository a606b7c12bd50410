namespace QProject;

public sealed partial class QSystem
{
    static bool IsOfEvent(Reward reward) => reward.Kind is RewardKind.EventTokens or RewardKind.BossScore;

    static bool IsOfTrial(Reward reward) => reward.Kind is RewardKind.TrialTokens or RewardKind.TrialTickets;

    /// <summary>Pays what was promised in tokens, as long as there is somebody to count them.</summary>
    internal void KeepPromisesOfEvents()
    {
        foreach (var rewards in promises.Values)
        {
            foreach (var reward in rewards.Where(static reward => IsOfEvent(reward) || IsOfTrial(reward)))
                PayOut(reward, isShown: false);
            rewards.RemoveAll(static reward => IsOfEvent(reward) || IsOfTrial(reward));
        }
    }

    /// <summary>Tokens that were promised in one event are worth nothing in the next.</summary>
    internal void ForgetPromisesOfOtherEvents(bool isOtherEvent, bool isOtherTrial)
    {
        foreach (var rewards in promises.Values)
            rewards.RemoveAll(reward => (isOtherEvent && IsOfEvent(reward)) || (isOtherTrial && IsOfTrial(reward)));
    }
}
