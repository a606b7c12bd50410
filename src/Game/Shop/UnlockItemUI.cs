using System.Globalization;
using Morvane.Engine;

namespace QProject;

/// <summary>The pop-up for a new rank: its rewards, and a gun that can now be bought for cash.</summary>
public sealed class UnlockItemUI : Component
{
    static readonly PerRun<List<int>> guns = new(() => []);

    /// <summary>Newly unlocked guns that still have to be shown, one at each new rank.</summary>
    public static List<int> listIDGun => guns.Value;

    static readonly PerRun<List<int>> awards = new(() => []);

    /// <summary>
    /// Awards that still have to be shown, in the same way. Always empty, because
    /// <see cref="QNofitication"/> shows new awards.
    /// </summary>
    public static List<int> listIDAch => awards.Value;

    /// <summary>Blocks clicks as soon as the rank is reached.</summary>
    public SceneObject backAll;

    public SceneObject allGo;

    /// <summary>Delay in seconds before the pop-up.</summary>
    public float timeDelay = 1;

    public RankIconControl rankControl;
    public Label lbRank, lbNameRank;

    /// <summary>The panel, whose height depends on the number of rewards.</summary>
    public Tag sheet;

    /// <summary>One line for each reward.</summary>
    public Grid rewards;

    /// <summary>Amounts of the rewards: cash, gold and boosts.</summary>
    public TweenCount numlb1, numlb2, numlb3;

    /// <summary>Icon of the boost among the rewards.</summary>
    public Sprite picsp3;
    public Label nameBoost;

    public SceneObject unlockAllOB, goBtnShop;
    public Sprite picGun;
    public Label nameGun;

    public UnlockItemUIInfo infoAchR;

    /// <summary>The displayed gun and award; 0 for none.</summary>
    [Runtime] public int idGun, idAch;

    /// <summary>Source of the pending reward of a rank.</summary>
    const string Source = "rank";

    /// <summary>The rank whose rewards were saved last.</summary>
    int curLevel;

    /// <summary>Index of the displayed gun in <see cref="listIDGun"/>; -1 before the first.</summary>
    int indexShow = -1;

    /// <summary>Whether the open pop-up has paid its rewards.</summary>
    bool isPaid;

    /// <summary>Height of the panel without rewards, in units.</summary>
    const float EmptyPanelHeight = 194;

    /// <summary>Called once, when the pop-up is created.</summary>
    public void Init()
    {
        curLevel = Game.level;
        Game.LevelChange += LevelChange;
        allGo.SetActive(false);
        backAll.SetActive(false);
    }

    static LevelUpConfig? GetRewards(int level) => Tables.configLevelUp.GetConfigByLevel(level);

    void LevelChange()
    {
        if (Game.level == curLevel || Game.level == 1 || GetRewards(Game.level) is not { } rank)
            return;
        curLevel = Game.level;
        SavePendingReward(rank);
        backAll.SetActive(true);
        StartRoutine(ShowMeDelay());
        Screens.guiQuest.MoveAllOut();
        PlayerActions.RankReached(curLevel);
    }

    IEnumerator<Wait> ShowMeDelay()
    {
        yield return Wait.Seconds(timeDelay);
        CheckNewItem();
        ShowMe();
    }

    /// <summary>
    /// Selects the next gun and award to show, or clears both lists after the last. If a rank unlocks two guns,
    /// the second one is shown at the next rank.
    /// </summary>
    void CheckNewItem()
    {
        idGun = listIDGun.ElementAtOrDefault(++indexShow);
        idAch = listIDAch.ElementAtOrDefault(indexShow);
        if (idGun != 0 || idAch != 0)
            return;
        listIDGun.Clear();
        listIDAch.Clear();
        indexShow = -1;
    }

    void ShowMe()
    {
        if (GetRewards(Game.level) is not { } rank)
            return;
        MyTools.CheckLog($"playerLV_{rank.level}", null);
        if (Game.PayPendingReward(Source) && rank.payMoney != 0)
            Game.trackingManager.OrNull()?.LogFBReceiveGold(TrackingManager.GoldReceivedSource.RANK_UP, rank.payMoney);
        isPaid = true;
        Screens.ShowShow(allGo);
        SoundManager.instance.PlayAudio2D(EffectID.LevelUp);
        ShowRank(rank);
        ShowGun();
        infoAchR.SetInfoAch(idAch);
        Game.autoPlay.CheckNewAction();
    }

    /// <summary>
    /// Saves the rewards of a rank until the pop-up pays them. If the pop-up of the previous rank is still open, the new
    /// one shows its rewards without paying them.
    /// </summary>
    void SavePendingReward(LevelUpConfig rank)
    {
        if (isPaid)
            return;
        var rewards = new List<Reward>();
        if (rank.gameMoney != 0)
            rewards.Add(new Reward(RewardKind.Cash, rank.gameMoney));
        if (rank.payMoney != 0)
            rewards.Add(new Reward(RewardKind.Gold, rank.payMoney));
        if (rank.boostNum != 0 && RewardCodes.FromShop(rank.boostID, rank.boostNum, nameof(ConfigLevelUp), rank.level) is { } boost)
            rewards.Add(boost);
        Game.SavePendingReward(Source, rewards);
    }

    void ShowRank(LevelUpConfig rank)
    {
        rankControl.InitIcon(Game.level);
        lbRank.Text = string.Format(CultureInfo.InvariantCulture, QUtil.GetString(TextId.RankNumber), Game.level);
        lbNameRank.Text = Tables.configLevelUp.GetName(Game.level);
        picsp3.SpriteName = rank.iconName;
        nameBoost.Text = Tables.configBasicGamePack.GetConfigByTypeA(rank.boostID) is { } pack ? QUtil.GetString(pack.idText) : "";
        int lines = Count(numlb1, rank.gameMoney) + Count(numlb2, rank.payMoney) + Count(numlb3, rank.boostNum);
        if (lines > 0)
            SoundManager.instance.PlayAudio2D(EffectID.TitTitTit);
        rewards.Reposition();
        sheet.Height = EmptyPanelHeight + lines * rewards.Cell.Y;
    }

    /// <summary>
    /// Counts up the amount of a reward, or hides its line if there is none. Returns the number of lines, 0 or 1.
    /// </summary>
    static int Count(TweenCount number, int amount)
    {
        number.Transform.Parent!.SceneObject.SetActive(amount != 0);
        number.To = amount;
        number.ResetToBeginning();
        number.PlayForward();
        return amount != 0 ? 1 : 0;
    }

    void ShowGun()
    {
        var gun = Tables.configItem.GetConfigByID(idGun);
        unlockAllOB.SetActive(gun != null);
        goBtnShop.SetActive(!QTutorialManager.isTutorialPlay);
        if (gun == null)
            return;
        picGun.SpriteName = gun.picName;
        nameGun.Text = QUtil.GetString(gun.idName);
    }

    /// <summary>Opens the quests next, where the player sees what the following rank requires.</summary>
    [Message]
    public void OnCloseClick()
    {
        Hide();
        Screens.guiQuest.ShowQuest();
    }

    void Hide()
    {
        Screens.HideHide(allGo);
        backAll.SetActive(false);
        isPaid = false;
    }

    [Message]
    public void OnShopClick()
    {
        OnCloseClick();
        Screens.controlShop.ShowShop(idGun);
        Game.trackingManager.OrNull()?.RecommendationFollowed("BuyWeapon", SavedText.Format(idGun), "UnlockWeaponUI");
    }
}
