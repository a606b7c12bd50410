using System.Globalization;
using System.Numerics;
using Morvane.Engine;

namespace QProject;

// The rank panel: how many skulls the next rank requires, and what it brings.
public sealed partial class GuiQuestEvent
{
    /// <summary>Tween groups of the reward cards and of the skull counter.</summary>
    const int CardsGroup = 100, SkullPulseGroup = 11;

    /// <summary>Distance between cards, in units.</summary>
    const float CardWidth = 300;

    public RankIconControl rankIcon;
    public Label lbNumRank, lbNameRank, lbNumNeed, lbNumCollected, lbNextRank;
    public ProgressBar progressBarSkull;

    /// <summary>Shown instead of the cards if the next rank has no rewards.</summary>
    public SceneObject overReward;

    /// <summary>Shown if there is no next rank.</summary>
    public SceneObject goLockNextRank;

    /// <summary>The reward cards.</summary>
    public UnlockItemControl[] listUnlockItemControl = [];

    /// <summary>Number of cards that are filled.</summary>
    [Runtime] public int indexRewardControl;

    /// <summary>Number of times that the cards have moved on, which determines the next card.</summary>
    [Runtime] public int tempPosShowIndex;

    /// <summary>The rank that the panel shows.</summary>
    [Runtime] public int curLevelShow;

    public void RefreshInfo(int level)
    {
        curLevelShow = level;
        lbNumRank.Text = level.ToString(CultureInfo.InvariantCulture);
        lbNameRank.Text = "";
        lbNextRank.Text = string.Format(CultureInfo.InvariantCulture, QUtil.GetString(TextId.RankNumber), level + 1);
        rankIcon.InitIcon(level);
        tipGO.SetActiveWithChildren(false);
        if (Rank is { } rank)
            lbNumNeed.Text = $"/ {rank.SkullsNeeded}";
        bool isLast = Tables.configQuestMission.GetMissionRecord(Game.levelQuestMission + 1) == null;
        Game.isMaxRank |= isLast;
        goLockNextRank.SetActive(isLast);
        CurrSkullChange();
        ShowRewards(level + 1);
        overReward.SetActive(indexRewardControl == 0);
        if (FindTween<TweenPosition>(CardsGroup) is { } cards)
        {
            cards.From = cards.To = Vector3.Zero;
            cards.Replay();
        }
    }

    /// <summary>Fills the cards in this order: gun, armour, boosts, gold, cash.</summary>
    void ShowRewards(int level)
    {
        indexRewardControl = 0;
        string gun = Tables.configItem.GetNextNameGunpicGunUnlock(level - 1, out int id);
        if (gun != "" && !Game.CheckHaveGun(id))
            NextCard()?.ShowGun(gun);
        if (level == DataPlayerDefault.Default_LevelGetArmor)
            NextCard()?.ShowpArmor();
        if (Tables.configLevelUp.GetConfigByLevel(level) is { } rewards)
        {
            if (rewards.iconName != "" && rewards.boostNum != 0)
                NextCard()?.ShowBoost(rewards.iconName, rewards.boostNum, NameOfPack(rewards.boostID));
            if (rewards.payMoney != 0)
                NextCard()?.ShowpMoney("Icon_Gold3", rewards.payMoney);
            if (rewards.gameMoney != 0)
                NextCard()?.ShowpMoney("Icon_Money3", rewards.gameMoney);
            lbNameRank.Text = Tables.configLevelUp.GetName(level);
        }
        for (int i = 0; i < listUnlockItemControl.Length; i++)
            listUnlockItemControl[i].SceneObject.SetActive(i < indexRewardControl);
    }

    UnlockItemControl? NextCard() => listUnlockItemControl.ElementAtOrDefault(indexRewardControl++);

    static string NameOfPack(byte item) =>
        Tables.configBasicGamePack.GetConfigByTypeA(item) is { } pack ? QUtil.GetString(pack.idText) : "";

    /// <summary>Shows the next of several cards.</summary>
    [Message]
    public void ShowUnlockArmor()
    {
        if (indexRewardControl < 2 || FindTween<TweenPosition>(CardsGroup) is not { } cards)
            return;
        tempPosShowIndex++;
        cards.From = cards.To;
        cards.To = new Vector3(-CardWidth * (tempPosShowIndex % indexRewardControl), 0, 0);
        cards.Replay();
    }

    public void CurrSkullChange()
    {
        if (curLevelShow != Game.level)
            return;
        lbNumCollected.Text = Game.currSkull.ToString(CultureInfo.InvariantCulture);
        if (Rank is not { } rank)
            return;
        progressBarSkull.Value = (float)Game.currSkull / rank.SkullsNeeded;
        GuiManager.FindMap()?.UpdateLevelProgessBar(progressBarSkull.Value);
    }

    T? FindTween<T>(int group) where T : Tweener => GetComponentsInChildren<T>().Find(tween => tween.Group == group);
}
