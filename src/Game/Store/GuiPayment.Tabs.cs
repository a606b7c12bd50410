using Morvane.Engine;

namespace QProject;

public sealed partial class GuiPayment
{
    /// <summary>How far the list glides after a flick, on most tabs.</summary>
    const float FarFlick = 150;

    /// <summary>How far it glides on tabs with few packs.</summary>
    const float ShortFlick = 35;

    public ScrollView draggablePanel;

    /// <summary>The buttons of the tabs, indexed by <see cref="TabIndex"/>.</summary>
    public List<Button> Tabs = [];

    /// <summary>The parent object of each tab's packs, indexed by <see cref="TabIndex"/>.</summary>
    public List<SceneObject> posShowItem = [];

    /// <summary>What each tab shows below its packs, indexed by <see cref="TabIndex"/>.</summary>
    public List<SceneObject> goInven = [];

    /// <summary>Marks the tab of skins as new.</summary>
    public SceneObject lbNewSkinShop;

    /// <summary>Mark tabs on which something is on sale.</summary>
    public Badge lbSaleOfBoost, lbSaleOffCash;

    public BankSkinUI bankskin;

    /// <summary>
    /// Tells that no real money is charged. Only shown on the first three tabs, which have prices in real money.
    /// </summary>
    public SceneObject realMoney;

    [Message] public void TagPackClick() => SelectTab(TabIndex.Pack);
    [Message] public void TagGoldClick() => SelectTab(TabIndex.Gold);
    [Message] public void TagCashClick() => SelectTab(TabIndex.Cash);
    [Message] public void TagItemClick() => SelectTab(TabIndex.Item);
    [Message] public void TagExtraClick() => SelectTab(TabIndex.Extra);

    [Message]
    public void TagSkinClick()
    {
        Record.numofvisitskinshop++;
        SelectTab(TabIndex.Skin);
    }

    void SelectTab(TabIndex tab)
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
        FillTab(curTagIndex);
        StartRoutine(UpdateScrollBar());
        StartRoutine(StartShowHighlight());
    }

    public void ShowBadges()
    {
        lbNewSkinShop.SetActive(Record.numofvisitskinshop < VisitsWhileNew);
        string sale = QUtil.GetString(TextId.Sale);
        lbSaleOfBoost.Text = Record.idBoostSale != (int)BoostItems.None ? sale : "";
        lbSaleOffCash.Text = Game.IsSpecialCashPackVisible() ? sale : "";
    }

    /// <summary>Scrolls to the start at the end of the frame, when the new packs have their positions.</summary>
    IEnumerator<Wait> UpdateScrollBar()
    {
        yield return Wait.FrameEnd;
        draggablePanel.ResetPosition();
    }
}
