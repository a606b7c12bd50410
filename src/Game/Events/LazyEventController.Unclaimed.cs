namespace QProject;

// Pays everything that the player has reached in an event that has ended, because its screens can no longer be opened.
public sealed partial class LazyEventController
{
    /// <summary>Marks the rewards as claimed, and saves them as pending.</summary>
    /// <param name="isLive">Whether it was the live event with tokens, and not only one of the events beside it.</param>
    public void SaveUnclaimedRewards(bool isLive)
    {
        Game.PayPendingEventRewards();
        EventGunTrial.SaveUnclaimedRewards();
        var rewards = new List<Reward>();
        ClaimExchange(rewards);
        if (isLive && EventStatics.Form == EventForm.FORM1)
        {
            ClaimQuests(rewards);
            OpenCrates(rewards);
        }
        else if (isLive)
        {
            ClaimRanks(rewards);
            ClaimBossRanks(rewards);
        }
        Game.SavePendingEventReward(EventStatics.currentEventCodeName, isLive ? EventStatics.NameTextId : TextId.Exchange, rewards);
    }

    static void ClaimQuests(List<Reward> rewards)
    {
        foreach (var quest in Record.eventQuestData.Where(static quest => quest.IsClaimable))
        {
            quest.status = EventQuestStatus.CLAIMED;
            Record.lazyEventTokens += EventQuestManager.TokensFor(quest);
            if (quest.rewardGold > 0)
                rewards.Add(new Reward(RewardKind.Gold, quest.rewardGold));
        }
        if (!EventQuestManager.CanClaimBigReward())
            return;
        Record.eventQuestClaimedBigReward = true;
        rewards.Add(new Reward(RewardKind.Gold, EventQuestManager.GOLD_FINISH_ALL_QUEST));
    }

    /// <summary>Claims the remaining ranks from the lowest upwards, because one of them may unlock those above.</summary>
    void ClaimRanks(List<Reward> rewards)
    {
        foreach (var rank in GetListRank().AsEnumerable().Reverse())
        {
            if (!isReachButNotClaim(rank.RandId) || (rank.RandId < HighestFreeRank && !IsUnlockTop3Rank()))
                continue;
            Record.claimRankRewardEvent2.Add(rank.RandId);
            rewards.AddRange(GetRewardRank(rank.RandId)
                .Select(static row => RewardCodes.FromEvent(row.RewardId, row.Number, nameof(ConfigLazyEvent2Reward), row.Id))
                .OfType<Reward>());
        }
    }

    void ClaimBossRanks(List<Reward> rewards)
    {
        foreach (var rank in GetFrankensteinRewardList()
            .Where(rank => Record.lazyEventFrankensteinScore >= rank.Score && !IsClaimFrankensteinAtRank(rank.RankId)))
        {
            SetClaimFrankensteinRewardRank(rank.RankId);
            if (RewardCodes.FromEvent(rank.RewardId, rank.Number, nameof(ConfigLazyEventBossChallengeReward), rank.RankId) is { } reward)
                rewards.Add(reward);
        }
    }

    /// <summary>
    /// Claims each reward for which the player has enough items. The record marks a claimed reward with an extra item.
    /// </summary>
    static void ClaimExchange(List<Reward> rewards)
    {
        var items = Record.eventItems;
        foreach (var row in new EventData(Record.dataEvent).requireList)
        {
            if (items.GetValueOrDefault(row.idEventItem) < row.numberEventItem || !items.TryAdd(row.vitualIDEventItem, 1))
                continue;
            if (row.Reward is { } reward)
                rewards.Add(reward);
        }
        Record.dataEvent = "";
    }

    /// <summary>Spends the remaining tokens on crates, the better ones first.</summary>
    void OpenCrates(List<Reward> rewards)
    {
        for (int cost = GetTokensCost(LazyEventCrate.EPIC); cost > 0 && Record.lazyEventTokens >= cost; Record.lazyEventTokens -= cost)
            rewards.AddRange(Open(LazyEventCrate.EPIC, ++Record.GoldenBoxOpened).Select(RewardOf));
        for (int cost = GetTokensCost(LazyEventCrate.CHEAP); cost > 0 && Record.lazyEventTokens >= cost; Record.lazyEventTokens -= cost)
            rewards.AddRange(Open(LazyEventCrate.CHEAP, ++Record.SilverBoxOpened).Select(RewardOf));
    }
}
