namespace QProject;

public sealed partial class QSystem
{
    /// <summary>What events that are over still pay. No screen of theirs can say so any more, and the map has not yet.</summary>
    readonly List<(ResourceStringConfig? Event, List<Reward> Prizes)> latePrizes = [];

    /// <summary>Promises what the player has reached in an event that is over.</summary>
    /// <param name="name">The text that names the event.</param>
    internal void PromiseLatePrizes(string source, int name, List<Reward> prizes)
    {
        if (prizes.Count == 0)
            return;
        prizes = RewardCodes.WornOnce(prizes);
        Promise(source, prizes);
        latePrizes.Add((QUtil.FindText(name), prizes));         // the player may still choose his language
    }

    /// <summary>Has the map say, for each such event, what was paid and what for.</summary>
    internal void TellOfLatePrizes()
    {
        foreach (var (name, prizes) in latePrizes)
            PopupController.Instance?.Push(_ => QMessageBox.instance.Tell(name?.In(langUseByCountry) ?? "", QUtil.ParseString(TextId.EventIsOver, RewardNames.Of(prizes)), null),
                PopupController.POPUP_NAME.EVENTBANNER, PopupController.POPUP_TYPE.MESSAGEBOX, PopupController.DISPLAY_TYPE.WORLDMAP, [], 0);
        latePrizes.Clear();
    }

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
