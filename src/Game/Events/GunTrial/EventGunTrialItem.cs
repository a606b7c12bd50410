using Morvane.Engine;

namespace QProject;

/// <summary>A rank of the crossbow trial. The first form pays all its prizes, the second one that was drawn when the row was made.</summary>
public sealed class EventGunTrialItem : EventRankRow
{
    public Label lbTokenRequest;

    ConfigEventGunTrialItemRequiredRecord RankRecord;
    EventReward[] RankReward = [];

    static QSystem Game => QSystem.instance;

    static List<int> Claims => EventGunTrial.curuserData!.rankclaimed ??= [];

    protected override bool IsClaimed => Claims.Contains(RankRecord.RandId);

    public override bool IsClaimable => !IsClaimed && EventGunTrial.curuserData!.token >= RankRecord.ItemRequired;

    public void SetData(ConfigEventGunTrialItemRequiredRecord rank, int form, EventGunTrial screen)
    {
        RankRecord = rank;
        lbTokenRequest.Text = QUtil.GetStringFormatNum(rank.ItemRequired);
        RankReward = PrizesOf(rank, form);
        SetPrizes(RankReward, screen.goSkinDetail, screen.goGlovesDetail);
    }

    /// <summary>What a rank pays; in the second form chance decides, each time.</summary>
    public static EventReward[] PrizesOf(ConfigEventGunTrialItemRequiredRecord rank, int form)
    {
        var tables = ConfigManager.instance;
        var rewards = (form == 1 ? tables.configEventGunTrialRewardForm1 : tables.configEventGunTrialRewardForm2).GetRecordByRank(rank.RandId);
        return [.. (form == 1 ? rewards : Draw(rewards)).Select(static reward => new EventReward(reward.RewardId, reward.Number))];
    }

    /// <summary>One of them by their shares, which add up to 100.</summary>
    static IEnumerable<ConfigEventGunTrialRewardsRecord> Draw(List<ConfigEventGunTrialRewardsRecord> rewards)
    {
        int draw = QSystem.random.Next(0, 100);
        foreach (var reward in rewards)
        {
            if (draw <= reward.percent)
                return [reward];
            draw -= reward.percent;
        }
        return rewards.Take(1);
    }

    [Message]
    public void OnClaimClick()
    {
        if (IsClaimable)
            ClaimReward(isByHand: true);
        else
            GotoStoreForToken();
    }

    public void ClaimReward(bool isByHand)
    {
        Claims.Add(RankRecord.RandId);
        UpdateBtnClaim();
        EventGunTrial.GiveRewardEvent(RankReward, RankRecord.RandId, isByHand);
        Game.SaveGame();
    }
}
