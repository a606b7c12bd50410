using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>The ladder of an event: the more tokens the player has collected, the more ranks can be claimed.</summary>
public sealed class StPatrickEvent : Component
{
    const string Row = "Prefab/UI/Event/RankRow";

    /// <summary>Units of a row, rows that are seen at once, and seconds in which the list rolls to another place.</summary>
    const int RowHeight = 96, RowsSeen = 4;
    const float RollSeconds = 0.25f;

    /// <summary>Ranks that stay secret until the player has paid and come far enough.</summary>
    const int SecretRanks = 3;

    public SceneObject goContent, goInfo;
    public ItemSkinDetail goSkinDetail;
    public ItemGloveDetail glovedetail;
    public Label lbEventNameInfo, lbEventItem, lbEventTime, lbInfo;
    public Grid rankGrid;
    public ScrollView rankPanel;

    readonly List<EventRankItem> rows = [];

    static QSystem Game => QSystem.instance;

    static LazyEventController Rules => Game.lazyEventController!;

    public void Init() => Game.LazyEventTokensChange += UpdatePumpkin;

    public void ShowEvent()
    {
        GuiManager.instance.ShowShow(goContent);
        foreach (var part in (ReadOnlySpan<SceneObject>)[goInfo, goSkinDetail.SceneObject, glovedetail.SceneObject])
            part.SetActive(false);
        lbEventNameInfo.Text = QUtil.GetString(100006);
        lbInfo.Text = $"{QUtil.GetString(5277)}\n{QUtil.GetString(5392)}\n\n{QUtil.GetString(5393)}\n{QUtil.GetString(5394)}";
        if (rows.Count == 0)
            MakeRows();
        UpdatePumpkin();
        ShowTop3Rank();
        CheckRollToReward();
    }

    void MakeRows()
    {
        var list = rankGrid.Transform;
        while (list.ChildCount > 0)
            list.GetChild(0).SceneObject.DestroyNow();
        foreach (var rank in Rules.GetListRank())
        {
            var row = Resources.Template(Row)!.Create(list).GetComponent<EventRankItem>()!;
            row.SetData(rank, this);
            rows.Add(row);
        }
    }

    void UpdatePumpkin()
    {
        lbEventItem.Text = SavedText.Of(Game.lazyEventTokens);
        foreach (var row in rows)
            row.UpdateBtnClaim();
    }

    /// <summary>Shows the secret ranks to those who may know them.</summary>
    public void ShowTop3Rank()
    {
        for (int i = 0; i < rows.Count; i++)
            rows[i].SceneObject.SetActive(i >= SecretRanks || Rules.IsUnlockTop3Rank());
        rankGrid.Reposition();
        rankPanel.ResetPosition();
    }

    /// <summary>Rolls to a rank that can be claimed, the easiest first, unless one is in view.</summary>
    public void CheckRollToReward()
    {
        var shown = rows.FindAll(static row => row.SceneObject.ActiveSelf);
        int first = (int)(rankPanel.Place.Y / RowHeight);
        int wanted = shown.FindLastIndex(static row => row.IsClaimable);
        if (wanted < 0 || shown.Skip(first).Take(RowsSeen).Any(static row => row.IsClaimable))
            return;
        float place = Math.Max(0, wanted - RowsSeen + 1) * RowHeight;
        Tween.Value(rankPanel.Place.Y, place, RollSeconds, y => rankPanel.Place = new Vector2(0, y)).EndWith(rankPanel);
    }

    protected override void OnFrame()
    {
        if (goContent.ActiveInHierarchy)
            ServerConfigManager.instance.ShowTimeOfEvent(lbEventTime);
    }

    [Message] public void Hide() => GuiManager.instance.HideHide(goContent);
    [Message] public void ShowInfo() => goInfo.SetActive(true);
    [Message] public void HideInfo() => goInfo.SetActive(false);

    /// <summary>Tokens can be had there, too.</summary>
    public static void GotoStoreForToken() => GuiManager.instance.guiPayment.ShowPayment(GuiPayment.BankShopTab.Pack);
}
