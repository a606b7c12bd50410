using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A reward of the boss challenge. One that can be claimed pulses.</summary>
public sealed class FrankensteinRewardItem : Component
{
    const float ItemScale = 0.6f, GloveScale = 0.74f;

    static readonly Color outOfReach = new(150 / 255f, 150 / 255f, 150 / 255f);

    public Label lbScore, lbNumber;
    public SceneObject goCheck, itemBG1, itemBG2;
    public Sprite itemIcon;
    public TweenScale tweenscale;
    public Badge claimable;

    ConfigLazyEventBossChallengeRewardRecord record;

    /// <summary>Paid in place of gloves that the player has already.</summary>
    int gold;

    bool IsGlove => record.RewardId == (int)LazyEventRewardEnum.GLOVE && gold == 0;

    bool IsReached => Record.lazyEventFrankensteinScore >= record.Score;

    public void SetData(ConfigLazyEventBossChallengeRewardRecord reward)
    {
        record = reward;
        gold = LiveEvents.IsClaimFrankensteinAtRank(reward.RankId) ? 0 : RewardCodes.GoldInsteadOf(new EventReward(reward.RewardId, reward.Number));
        lbScore.Text = QUtil.GetStringFormatNum(reward.Score);
        lbNumber.Text = QUtil.GetStringFormatNum(gold > 0 ? gold : reward.Number);
        itemIcon.SpriteName = IsGlove ? EventStatics.eventGlove : LazyEventController.GetSpriteNameByRewardId(gold > 0 ? LazyEventRewardEnum.GOLD : (LazyEventRewardEnum)reward.RewardId);
        if (!IsGlove)
            itemIcon.TakeNaturalSize();
        itemIcon.Transform.LocalScale = new Vector3(IsGlove ? GloveScale : ItemScale);
        UpdateStatus();
    }

    /// <summary>Opening the window activates all beneath it, so each card hides again what it has not.</summary>
    public void UpdateStatus()
    {
        lbNumber.SceneObject.SetActive(!IsGlove);
        itemBG1.SetActive(IsGlove);
        itemBG2.SetActive(IsGlove);
        bool isClaimed = LiveEvents.IsClaimFrankensteinAtRank(record.RankId);
        lbNumber.Color = itemIcon.Color = IsReached ? Color.White : outOfReach;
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
