using Morvane.Engine;

namespace QProject;

/// <summary>The ladder of an event: the more tokens the player has collected, the more ranks can be claimed.</summary>
public sealed class StPatrickEvent : Component
{
    const string RowTemplate = "Prefab/UI/Event/RankRow";

    const int VisibleRows = 4;

    /// <summary>Number of ranks that are hidden until the player has paid and claimed the rank below them.</summary>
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
        lbInfo.Text = $"{QUtil.GetString(TextId.EventRulesTitle)}\n{QUtil.GetString(TextId.RankEventRules1)}\n\n"
            + $"{QUtil.GetString(TextId.RankEventRules2)}\n{QUtil.GetString(TextId.RankEventRules3)}";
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
            var row = Resources.Template(RowTemplate)!.Create(list).GetComponent<EventRankItem>()!;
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

    /// <summary>Shows the hidden ranks as soon as the player has unlocked them.</summary>
    public void UpdateTop3Rank()
    {
        if (rows is [var highest, ..] && highest.SceneObject.ActiveSelf != LiveEvents.IsUnlockTop3Rank())
            ShowTop3Rank();
    }

    /// <summary>Shows the hidden ranks if the player has unlocked them, and the list from its top.</summary>
    void ShowTop3Rank()
    {
        for (int i = 0; i < rows.Count; i++)
            rows[i].SceneObject.SetActive(i >= SecretRanks || LiveEvents.IsUnlockTop3Rank());
        rankGrid.Reposition();
        rankPanel.ResetPosition();
    }

    /// <summary>Scrolls to the lowest rank that can be claimed, unless one is already visible.</summary>
    public void CheckRollToReward()
    {
        var shown = rows.FindAll(static row => row.SceneObject.ActiveSelf);
        EventRankRow.ScrollToRow(rankPanel, shown.FindLastIndex(static row => row.IsClaimable), shown, VisibleRows);
    }

    protected override void OnFrame()
    {
        if (!goContent.ActiveInHierarchy)
            return;
        Server.ShowEventTime(lbEventTime);
        UpdateTop3Rank();                           // a purchase in the store above this window may have unlocked them
    }

    [Message]
    public void Hide()
    {
        Screens.HideHide(goContent);
        if (Game.subMapState == SubMapState.MAP_STATE_EVENT)
            Game.subMapState = SubMapState.MAP_STATE_NONE;
    }

    /// <summary>Opens the store, which sells the event's coins.</summary>
    [Message] public void GetCoins() => Screens.guiPayment.ShowPayment(GuiPayment.BankShopTab.Pack);
    [Message] public void ShowInfo() => goInfo.SetActive(true);
    [Message] public void HideInfo() => goInfo.SetActive(false);
}
