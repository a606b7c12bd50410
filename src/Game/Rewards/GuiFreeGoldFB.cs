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

    /// <param name="GiveGift">Whether the OK button pays the displayed amounts.</param>
    public void Show(bool isMesgYesNo, bool isLikeFB, string s_Title, string s_Desc, int NumOfGold, int NumOfCash, bool GiveGift)
    {
        SceneObject.SetActive(true);
        groupButton[0].SetActive(isMesgYesNo);
        groupButton[1].SetActive(!isMesgYesNo);
        m_isLikeFB = isLikeFB;
        gift = GiveGift ? [new Reward(RewardKind.Cash, 0, NumOfCash), new Reward(RewardKind.Gold, 0, NumOfGold)] : [];
        LabelTittle.Text = s_Title;
        LabelDesc.Text = s_Desc;
        LabelNumGold.Text = QUtil.GetStringFormatNum(NumOfGold);
        LabelNumCash.Text = QUtil.GetStringFormatNum(NumOfCash);
        GoldReward.SetActive(!isLikeFB && (NumOfGold != 0 || NumOfCash == 0));
        CashReward.SetActive(!isLikeFB && (NumOfCash != 0 || NumOfGold == 0));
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
