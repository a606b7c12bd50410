using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A reward of the boss challenge. One that can be claimed pulses.</summary>
public sealed class FrankensteinRewardItem : Component
{
    const float ItemScale = 0.6f, GloveScale = 0.74f;

    static readonly Color lockedColour = new(150 / 255f, 150 / 255f, 150 / 255f);

    public Label lbScore, lbNumber;
    public SceneObject goCheck, itemBG1, itemBG2;
    public Sprite itemIcon;
    public TweenScale tweenscale;
    public Badge claimable;

    ConfigLazyEventBossChallengeRewardRecord record;

    EventReward prize;

    bool IsGlove => prize.type == LazyEventRewardEnum.GLOVE;

    bool IsReached => Record.lazyEventFrankensteinScore >= record.Score;

    public void SetData(ConfigLazyEventBossChallengeRewardRecord reward)
    {
        record = reward;
        lbScore.Text = QUtil.GetStringFormatNum(reward.Score);
        UpdateStatus();
    }

    /// <summary>
    /// Updates the card. Unneeded parts have to be hidden each time, because opening the window activates all child objects.
    /// </summary>
    public void UpdateStatus()
    {
        bool isClaimed = LiveEvents.IsClaimFrankensteinAtRank(record.RankId);
        prize = new EventReward(record.RewardId, record.Number);
        if (!isClaimed)
            prize = RewardCodes.ReplaceOwnedWithGold(prize);
        lbNumber.Text = QUtil.GetStringFormatNum(prize.number);
        itemIcon.SpriteName = IsGlove ? EventStatics.eventGlove : LazyEventController.GetSpriteNameByRewardId(prize.type);
        if (!IsGlove)
            itemIcon.ResetToNaturalSize();
        itemIcon.Transform.LocalScale = new Vector3(IsGlove ? GloveScale : ItemScale);
        lbNumber.SceneObject.SetActive(!IsGlove);
        itemBG1.SetActive(IsGlove);
        itemBG2.SetActive(IsGlove);
        lbNumber.Color = itemIcon.Color = IsReached ? Color.White : lockedColour;
        goCheck.SetActive(isClaimed);
        tweenscale.Enabled = IsReached && !isClaimed;
        claimable.Text = tweenscale.Enabled ? QUtil.GetString(TextId.Claim) : "";
        if (!tweenscale.Enabled)
            tweenscale.Transform.LocalScale = Vector3.One;
    }

    [Message]
    public void ClaimReward()
    {
        if (IsReached && !LiveEvents.IsClaimFrankensteinAtRank(record.RankId))
        {
            LiveEvents.GiveRewardFrankenstein(record);
            Game.trackingManager.OrNull()?.LogFBEventHalloweenFrankensteinClaimReward(record.RankId);
            UpdateStatus();
        }
        if (IsGlove)
            Screens.guiHandSkinInfo.Show(Game.IsOwnGlove(EventStatics.eventGlove));
    }
}
