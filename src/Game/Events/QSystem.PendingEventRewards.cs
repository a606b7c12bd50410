namespace QProject;

public sealed partial class QSystem
{
    /// <summary>
    /// Prizes of events that have ended. The map still has to announce them, because the
    /// events' own screens can no longer be opened.
    /// </summary>
    readonly List<(ResourceStringConfig? Event, List<Reward> Prizes)> unannouncedPrizes = [];

    /// <summary>Saves the prizes that were reached in an event that has ended as pending.</summary>
    /// <param name="nameId">Id of the text with the event's name.</param>
    internal void SavePendingEventReward(string source, int nameId, List<Reward> prizes)
    {
        if (prizes.Count == 0)
            return;
        prizes = RewardCodes.ReplaceDuplicatesWithGold(prizes);
        SavePendingReward(source, prizes);
        unannouncedPrizes.Add((QUtil.FindText(nameId), prizes));         // the player may still change the language
    }

    /// <summary>Queues a message on the map for each event in <see cref="unannouncedPrizes"/>, which says what was paid.</summary>
    internal void AnnounceEventPrizes()
    {
        foreach (var (name, prizes) in unannouncedPrizes)
            PopupController.Instance?.Push(
                _ => QMessageBox.instance.ShowNotice(
                    name?.In(langUseByCountry) ?? "", QUtil.ParseString(TextId.EventIsOver, RewardNames.Describe(prizes)), null),
                PopupController.POPUP_NAME.EVENTBANNER, PopupController.POPUP_TYPE.MESSAGEBOX, PopupController.DISPLAY_TYPE.WORLDMAP, [], 0);
        unannouncedPrizes.Clear();
    }

    static bool IsEventReward(Reward reward) => reward.Kind is RewardKind.EventTokens or RewardKind.BossScore;

    static bool IsTrialReward(Reward reward) => reward.Kind is RewardKind.TrialTokens or RewardKind.TrialTickets;

    /// <summary>Pays the pending tokens while their event can still count them.</summary>
    internal void PayPendingEventRewards()
    {
        foreach (var rewards in pendingRewards.Values)
        {
            foreach (var reward in rewards.Where(static reward => IsEventReward(reward) || IsTrialReward(reward)))
                PayOut(reward, isShown: false);
            rewards.RemoveAll(static reward => IsEventReward(reward) || IsTrialReward(reward));
        }
    }

    /// <summary>Discards the pending tokens of other events, which have no value any more.</summary>
    internal void DiscardRewardsOfOtherEvents(bool isOtherEvent, bool isOtherTrial)
    {
        foreach (var rewards in pendingRewards.Values)
            rewards.RemoveAll(reward => (isOtherEvent && IsEventReward(reward)) || (isOtherTrial && IsTrialReward(reward)));
    }
}
