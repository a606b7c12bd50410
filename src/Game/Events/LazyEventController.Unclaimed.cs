namespace QProject;

/// <summary>An event is over, and nobody can open its screens any more: all that the player has reached there is paid.</summary>
public sealed partial class LazyEventController
{
    /// <summary>Marks it as claimed, and promises it.</summary>
    public void PromiseUnclaimed()
    {
        Game.KeepPromisesOfEvents();
        EventGunTrial.PromiseUnclaimedRanks();
        var rewards = new List<Reward>();
        TakeQuests(rewards);
        TakeRanks(rewards);
        TakeBossRanks(rewards);
        TakeExchange(rewards);
        TakeCrates(rewards);
        if (rewards.Count > 0)
            Game.Promise(EventStatics.currentEventCodeName, rewards);
    }

    static void TakeQuests(List<Reward> rewards)
    {
        if (EventStatics.Form != EventForm.FORM1)
            return;
        foreach (var quest in Record.eventQuestData.Where(static quest => quest.IsDone))
        {
            quest.status = EventQuestStatus.CLAIMED;
            Record.lazyEventTokens += EventQuestManager.TokensFor(quest);
            rewards.Add(new Reward(RewardKind.Gold, quest.rewardGold));
        }
        if (!EventQuestManager.CanClaimBigReward())
            return;
        Record.eventQuestClaimedBigReward = true;
        rewards.Add(new Reward(RewardKind.Gold, EventQuestManager.GOLD_FINISH_ALL_QUEST));
    }

    /// <summary>From the lowest rank on: one of them may open those above.</summary>
    void TakeRanks(List<Reward> rewards)
    {
        if (EventStatics.Form != EventForm.FORM2)
            return;
        foreach (var rank in GetListRank().AsEnumerable().Reverse())
        {
            if (!isReachButNotClaim(rank.RandId) || (rank.RandId < LowestFreeRank && !IsUnlockTop3Rank()))
                continue;
            Record.claimRankRewardEvent2.Add(rank.RandId);
            rewards.AddRange(GetRewardRank(rank.RandId).Select(static row => RewardCodes.FromEvent(row.RewardId, row.Number, nameof(ConfigLazyEvent2Reward), row.Id)).OfType<Reward>());
        }
    }

    void TakeBossRanks(List<Reward> rewards)
    {
        foreach (var rank in GetFrankensteinRewardList().Where(rank => Record.lazyEventFrankensteinScore >= rank.Score && !IsClaimFrankensteinAtRank(rank.RankId)))
        {
            SetClaimFrankensteinRewardRank(rank.RankId);
            if (RewardCodes.FromEvent(rank.RewardId, rank.Number, nameof(ConfigLazyEventBossChallengeReward), rank.RankId) is { } reward)
                rewards.Add(reward);
        }
    }

    static void TakeExchange(List<Reward> rewards)
    {
        var items = Record.eventItems;
        foreach (var row in new EventData(Record.dataEvent).requireList)
        {
            if (items.GetValueOrDefault(row.idEventItem) < row.numberEventItem || !items.TryAdd(row.vitualIDEventItem, 1))
                continue;
            if (row.Reward is { } reward)
                rewards.Add(reward);
        }
    }

    /// <summary>Coins that are left open crates, the better ones first.</summary>
    void TakeCrates(List<Reward> rewards)
    {
        if (EventStatics.Form != EventForm.FORM1)
            return;
        for (int cost = GetTokensCost(LazyEventCrate.EPIC); cost > 0 && Record.lazyEventTokens >= cost; Record.lazyEventTokens -= cost)
            rewards.AddRange(Open(LazyEventCrate.EPIC, ++Record.GoldenBoxOpened).Select(RewardOf));
        for (int cost = GetTokensCost(LazyEventCrate.CHEAP); cost > 0 && Record.lazyEventTokens >= cost; Record.lazyEventTokens -= cost)
            rewards.AddRange(Open(LazyEventCrate.CHEAP, ++Record.SilverBoxOpened).Select(RewardOf));
    }
}
