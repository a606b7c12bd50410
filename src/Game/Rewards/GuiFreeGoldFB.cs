using Morvane.Engine;

namespace QProject;

/// <summary>A dialog on the map that pays money without a battle, such as the gift for returning after several days.</summary>
public sealed class GuiFreeGoldFB : Component
{
    /// <summary>Two groups of buttons: yes and no, or only OK.</summary>
    public SceneObject[] groupButton = [];
    public SceneObject GoldReward, CashReward;
    public Tag LabelTittle;
    public Label LabelDesc, LabelNumGold, LabelNumCash;

    /// <summary>Whether the dialog asks for a like. If not, it asks to invite friends.</summary>
    bool m_isLikeFB;

    /// <summary>The rewards that the OK button pays.</summary>
    Reward[] gift = [];

    /// <summary>Whether the player was asked for a like. The result is checked when the player returns.</summary>
    [Runtime] public bool isChecking;

    /// <param name="paysRewards">Whether the OK button pays the displayed amounts.</param>
    public void Show(bool hasYesAndNo, bool asksForLike, string title, string description, int gold, int cash, bool paysRewards)
    {
        SceneObject.SetActive(true);
        groupButton[0].SetActive(hasYesAndNo);
        groupButton[1].SetActive(!hasYesAndNo);
        m_isLikeFB = asksForLike;
        gift = paysRewards ? [new Reward(RewardKind.Cash, 0, cash), new Reward(RewardKind.Gold, 0, gold)] : [];
        LabelTittle.Text = title;
        LabelDesc.Text = description;
        LabelNumGold.Text = QUtil.GetStringFormatNum(gold);
        LabelNumCash.Text = QUtil.GetStringFormatNum(cash);
        GoldReward.SetActive(!asksForLike && (gold != 0 || cash == 0));
        CashReward.SetActive(!asksForLike && (cash != 0 || gold == 0));
    }

    public void Hide()
    {
        SceneObject.SetActive(false);
        PopupController.Instance?.Pop();
    }

    [Message]
    public void OnBtnYes()
    {
        Hide();
        if (!m_isLikeFB)
        {
            Game.facebookEventManager.OrNull()?.AddFriend(autoLogin: true);
        }
        else if (!Game.isReceiveGoldLiked)
        {
            isChecking = true;
            Game.facebookEventManager.OrNull()?.OpenFanpage(autoLogin: true);
        }
    }

    [Message] public void OnBtnNo() => Hide();

    [Message]
    public void OnBtnYesOnly()
    {
        var rewards = gift.Where(static reward => reward.Amount > 0).ToList();
        gift = [];
        if (!Game.PayPendingReward(QSystem.RecallSource))
            Game.Grant(rewards, "free gold");
        foreach (var reward in rewards)
            Game.trackingManager.OrNull()?.LogGA_Received(reward, TrackingManager.GAGameLocation.FREEGOLD);
        Hide();
    }
}
