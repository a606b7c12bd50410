using Morvane.Engine;

namespace QProject;

/// <summary>Gives money on the map that nobody had to fight for, such as the gift for coming back after days away.</summary>
public sealed class GuiFreeGoldFB : Component
{
    /// <summary>Yes and no; OK alone.</summary>
    public SceneObject[] groupButton = [];
    public SceneObject GoldReward, CashReward;
    public Tag LabelTittle;
    public Label LabelDesc, LabelNumGold, LabelNumCash;

    /// <summary>It asks for a like, not for friends.</summary>
    bool m_isLikeFB;

    /// <summary>What OK pays.</summary>
    Reward[] gift = [];

    /// <summary>A like was asked for; whether it was given is seen when the player is back.</summary>
    [Runtime] public bool isChecking;

    /// <param name="GiveGift">OK pays what is shown.</param>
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
        var due = gift.Where(static reward => reward.Amount > 0).ToList();
        gift = [];
        if (!Game.KeepPromise(QSystem.RecallGift))
            Game.Give(due, "free gold");
        foreach (var reward in due)
            Game.trackingManager.OrNull()?.LogGA_Received(reward, TrackingManager.GAGameLocation.FREEGOLD);
        Hide();
    }
}
