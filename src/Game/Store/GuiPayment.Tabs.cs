using Morvane.Engine;

namespace QProject;

public sealed partial class GuiPayment
{
    /// <summary>How far a flick carries over packs, and over the few things of a tab.</summary>
    const float FarFlick = 150, ShortFlick = 35;

    public ScrollView draggablePanel;

    /// <summary>The tabs' buttons, what lies on their shelves, and what stands below, each by <see cref="TabIndex"/>.</summary>
    public List<Button> Tabs = [];
    public List<SceneObject> posShowItem = [], goInven = [];

    /// <summary>The tab of skins has something new.</summary>
    public SceneObject lbNewSkinShop;

    /// <summary>Something of the tab is cheaper for a while.</summary>
    public Badge lbSaleOfBoost, lbSaleOffCash;

    public BankSkinUI bankskin;

    /// <summary>Says what a price on paper means. Only the first tabs have any.</summary>
    public SceneObject realMoney;

    [Message] public void TagPackClick() => Choose(TabIndex.Pack);
    [Message] public void TagGoldClick() => Choose(TabIndex.Gold);
    [Message] public void TagCashClick() => Choose(TabIndex.Cash);
    [Message] public void TagItemClick() => Choose(TabIndex.Item);
    [Message] public void TagExtraClick() => Choose(TabIndex.Extra);

    [Message]
    public void TagSkinClick()
    {
        Record.numofvisitskinshop++;
        Choose(TabIndex.Skin);
    }

    void Choose(TabIndex tab)
    {
        curTagIndex = tab;
        RefreshShowTag();
    }

    void RefreshShowTag()
    {
        for (int tab = 0; tab < Tabs.Count; tab++)
        {
            bool isOpen = tab == (int)curTagIndex;
            posShowItem[tab].SetActive(isOpen);
            goInven[tab].SetActive(isOpen);
            Tabs[tab].Enabled = !isOpen;
        }
        realMoney.SetActive(curTagIndex <= TabIndex.Cash);
        ShowBadges();
        draggablePanel.Momentum = curTagIndex is TabIndex.Item or TabIndex.Extra ? ShortFlick : FarFlick;
        Fill(curTagIndex);
        StartRoutine(UpdateScrollBar());
        StartRoutine(StartShowHighlight());
    }

    public void ShowBadges()
    {
        lbNewSkinShop.SetActive(Record.numofvisitskinshop < VisitsUntilKnown);
        string sale = QUtil.GetString(TextId.Sale);
        lbSaleOfBoost.Text = Record.idBoostSale != (int)BoostItems.None ? sale : "";
        lbSaleOffCash.Text = Game.IsSpecialCashPackVisible() ? sale : "";
    }

    /// <summary>Scrolls to the beginning at the end of the frame, when the new packs lie where they belong.</summary>
    IEnumerator<Wait> UpdateScrollBar()
    {
        yield return Wait.FrameEnd;
        draggablePanel.ResetPosition();
    }
}
