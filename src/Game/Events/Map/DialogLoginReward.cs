using Morvane.Engine;

namespace QProject;

/// <summary>
/// Pays a reward for the player's first visit during a live event. Afterwards it offers
/// the event's skins, if the player lacks one.
/// </summary>
public sealed class DialogLoginReward : Component
{
    const int Gold = 10, Boosts = 2;

    static readonly BoostItems[] boosts = [BoostItems.IncreaseDamage50, BoostItems.IncreaseFireSpeed30, BoostItems.DoubleFatalRate];

    public Label moneyAmount;

    /// <summary>The rules of the event, because this is the first that the player sees of it.</summary>
    public Label rules;
    public SceneObject Dialog_Reward;
    public DialogSkinPack Dialog_SkinPack;

    static int Cash => EventStatics.loginRewardMoney * Game.level;

    protected override void OnCreated() => Dialog_SkinPack.Closed += HideMe;

    public void ShowMe()
    {
        moneyAmount.Text = QUtil.GetStringFormatNum(Cash);
        rules.Text = QUtil.GetString(EventStatics.Form == EventForm.FORM1 ? TextId.CrateEventRules1 : TextId.RankEventRules1);
        if (EventStatics.EVENT_BOSS_CHALLENGE)
            rules.Text += "\n" + QUtil.GetString(TextId.BossChallengeDescription);
        SceneObject.SetActive(true);
        Dialog_Reward.SetActive(true);
        Dialog_SkinPack.SceneObject.SetActive(false);
    }

    [Message]
    public void BtnOKClick()
    {
        ClaimRewards();
        Dialog_Reward.SetActive(false);
        if (EventStatics.Form != EventForm.FORM1 || RecommendPackMng.FindEventSkin() is not { } offer)
        {
            HideMe();
            return;
        }
        Dialog_SkinPack.PackId = offer.packID;
        Dialog_SkinPack.SetUp();
    }

    static void ClaimRewards()
    {
        if (Record.hadGetLoginReward)
            return;
        Record.hadGetLoginReward = true;
        Reward[] rewards =
        [
            new(RewardKind.Cash, Cash),
            new(RewardKind.Gold, Gold),
            .. boosts.Select(static boost => new Reward(RewardKind.Boost, (int)boost, Boosts)),
        ];
        Game.Grant(rewards, "event login");
        foreach (var reward in rewards)
            Game.trackingManager.OrNull()?.LogGA_Received(reward, TrackingManager.GAGameLocation.EVENT);
    }

    public void HideMe()
    {
        if (!SceneObject.ActiveSelf)
            return;
        SceneObject.SetActive(false);
        PopupController.Instance?.Pop();
    }
}
