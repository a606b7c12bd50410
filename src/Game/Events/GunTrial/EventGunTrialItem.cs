using Morvane.Engine;

namespace QProject;

/// <summary>A rank of the crossbow trial. Form 1 pays all of its prizes, form 2 one of them.</summary>
public sealed class EventGunTrialItem : EventRankRow
{
    public Label lbTokenRequest;

    ConfigEventGunTrialItemRequiredRecord RankRecord;
    EventReward[] RankReward = [];

    protected override bool IsClaimed => EventGunTrial.IsClaimRewardRank(RankRecord.RandId);

    bool IsRewardAvailable => EventGunTrial.GetTokenData() >= RankRecord.ItemRequired;

    public override bool IsClaimable => !IsClaimed && IsRewardAvailable;

    public void SetData(ConfigEventGunTrialItemRequiredRecord rank, int form, EventGunTrial screen)
    {
        RankRecord = rank;
        lbTokenRequest.Text = QUtil.GetStringFormatNum(rank.ItemRequired);
        RankReward = PrizesOf(rank, form);
        SetPrizes(RankReward, screen.goSkinDetail, screen.goGlovesDetail);
    }

    /// <summary>Returns the prizes of a rank. In form 2 it is one prize, drawn once per day.</summary>
    public static EventReward[] PrizesOf(ConfigEventGunTrialItemRequiredRecord rank, int form)
    {
        var rewards = (form == 1 ? Tables.configEventGunTrialRewardForm1 : Tables.configEventGunTrialRewardForm2).GetRecordByRank(rank.RandId);
        return [.. (form == 1 ? rewards : Draw(rewards, GetDailyRoll(rank.RandId))).Select(static reward => new EventReward(reward.RewardId, reward.Number))];
    }

    /// <summary>Draws one of a rank's rewards by their percentages, which add up to 100.</summary>
    static IEnumerable<ConfigEventGunTrialRewardsRecord> Draw(List<ConfigEventGunTrialRewardsRecord> rewards, int roll)
    {
        foreach (var reward in rewards)
        {
            if (roll <= reward.percent)
                return [reward];
            roll -= reward.percent;
        }
        return rewards.Take(1);
    }

    /// <summary>
    /// Returns a number from 0 to 99. It is a hash of day and rank, so that a battle pays what the list has shown, even after
    /// a restart.
    /// </summary>
    static int GetDailyRoll(int rank) => (int)(unchecked((uint)(Game.dayOfHuntPrizes * 31 + rank) * 2654435769) >> 16) % 100;

    [Message]
    public void OnClaimClick()
    {
        if (!IsClaimable)
            return;
        ClaimReward(isClicked: true);
        GetComponentInParent<EventGunTrial>()?.ScrollToNextRank(EventGunTrial.Form);
    }

    /// <summary>Claims the rank if it can be claimed, and returns whether it did.</summary>
    public bool OnAutoClaim()
    {
        bool isClaimable = IsClaimable;
        if (isClaimable)
            ClaimReward(isClicked: false);
        return isClaimable;
    }

    void ClaimReward(bool isClicked)
    {
        EventGunTrial.SetClaimRewardRank(RankRecord.RandId);
        UpdateBtnClaim();
        EventGunTrial.GiveRewardEvent(RankReward, RankRecord.RandId, isClicked);
    }
}
