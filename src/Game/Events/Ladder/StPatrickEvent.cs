using Morvane.Engine;

namespace QProject;

/// <summary>The ladder of an event: the more tokens the player has collected, the more ranks can be claimed.</summary>
public sealed class StPatrickEvent : Component
{
    const string Row = "Prefab/UI/Event/RankRow";

    const int RowsSeen = 4;

    /// <summary>Ranks that stay secret until the player has paid and come far enough.</summary>
    const int SecretRanks = 3;

    public SceneObject goContent, goInfo;
    public ItemSkinDetail goSkinDetail;
    public ItemGloveDetail glovedetail;
    public Label lbEventNameInfo, lbEventItem, lbEventTime, lbInfo;
    public Grid rankGrid;
    public ScrollView rankPanel;

    readonly List<EventRankItem> rows = [];

    public void Init() => Game.LazyEventTokensChange += UpdatePumpkin;

    public void ShowEvent()
    {
        Screens.ShowShow(goContent);
        foreach (var part in (ReadOnlySpan<SceneObject>)[goInfo, goSkinDetail.SceneObject, glovedetail.SceneObject])
            part.SetActive(false);
        lbEventNameInfo.Text = QUtil.GetString(TextId.EventName);
        lbInfo.Text = $"{QUtil.GetString(TextId.HowItWorks)}\n{QUtil.GetString(TextId.LadderTold)}\n\n"
            + $"{QUtil.GetString(TextId.LadderTold2)}\n{QUtil.GetString(TextId.LadderTold3)}";
        if (rows.Count == 0)
            InitRankReward();
        foreach (var row in rows)
            row.UpdateReward();
        UpdatePumpkin();
        ShowTop3Rank();
        CheckRollToReward();
    }

    void InitRankReward()
    {
        var list = rankGrid.Transform;
        list.DestroyChildren();
        foreach (var rank in LiveEvents.GetListRank())
        {
            var row = Resources.Template(Row)!.Create(list).GetComponent<EventRankItem>()!;
            row.SetData(rank, this);
            rows.Add(row);
        }
    }

    void UpdatePumpkin()
    {
        lbEventItem.Text = QUtil.GetStringFormatNum(Game.lazyEventTokens);
        foreach (var row in rows)
            row.UpdateBtnClaim();
    }

    /// <summary>Shows the secret ranks to those who may know them.</summary>
    public void ShowTop3Rank()
    {
        for (int i = 0; i < rows.Count; i++)
            rows[i].SceneObject.SetActive(i >= SecretRanks || LiveEvents.IsUnlockTop3Rank());
        rankGrid.Reposition();
        rankPanel.ResetPosition();
    }

    /// <summary>Rolls to a rank that can be claimed, the easiest first, unless one is in view.</summary>
    public void CheckRollToReward()
    {
        var shown = rows.FindAll(static row => row.SceneObject.ActiveSelf);
        EventRankRow.RollTo(rankPanel, shown.FindLastIndex(static row => row.IsClaimable), shown, RowsSeen);
    }

    protected override void OnFrame()
    {
        if (!goContent.ActiveInHierarchy)
            return;
        Server.ShowTimeOfEvent(lbEventTime);
        // A purchase in the store, which lay over this, may have opened them.
        if (rows is [var highest, ..] && highest.SceneObject.ActiveSelf != LiveEvents.IsUnlockTop3Rank())
            ShowTop3Rank();
    }

    [Message]
    public void Hide()
    {
        Screens.HideHide(goContent);
        if (Game.subMapState == SubMapState.MAP_STATE_EVENT)
            Game.subMapState = SubMapState.MAP_STATE_NONE;
    }

    /// <summary>The store sells the event's coins.</summary>
    [Message] public void GetCoins() => Screens.guiPayment.ShowPayment(GuiPayment.BankShopTab.Pack);
    [Message] public void ShowInfo() => goInfo.SetActive(true);
    [Message] public void HideInfo() => goInfo.SetActive(false);
}
