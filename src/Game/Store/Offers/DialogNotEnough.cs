using System.Numerics;
using Morvane.Engine;
using static QProject.RecommendPackMng;

namespace QProject;

/// <summary>
/// Opens if the player lacks gold, cash or tokens of an event for something. Offers packs that cover the missing amount, and
/// a button to the store. Nothing has been spent.
/// </summary>
public sealed class DialogNotEnough : Component
{
    public enum eTypeMoney
    {
        None = 0,
        PayMoney = 1,
        GameMoney = 2,
        FreeGold = 3,
        Pumpkin = 4,
        Equipment = 5,
        Ticket = 6,
        BullseyeTicket = 7,
        Ticket_CrossBow_F1 = 8,
        Ticket_CrossBow_F2 = 9,
    }

    /// <summary>Distance between panels in units.</summary>
    const float PanelSpacing = 330;

    /// <summary>
    /// Offer numbers of the ordinary cash packs that are shown for an upgrade if there is no special offer for the player's guns.
    /// </summary>
    static readonly int[] ordinaryCashOffers = [2, 3];

    /// <summary>A small box with only a message, and a large one with packs.</summary>
    public SceneObject baseDialog, baseDialog_Big;

    public SceneObject packs;

    /// <summary>Ways to get gold without paying.</summary>
    public FreeGoldController freeGold;

    /// <summary>Opens the store.</summary>
    public SceneObject btnBuyMore;

    public Label lbMissing;
    public TweenScale tweenScale;
    public PromoPackObject PromoPackTemplate;

    eTypeMoney currentTypeMoney;
    bool IsSpecialCashOpenning;

    public bool isShowing { get; private set; }

    protected override void OnCreated()
    {
        tweenScale.Finished += FinishMove;
        LoadingManager.instance.LoadingSceneStart += CloseOnSceneChange;
    }

    protected override void OnRemoved()
    {
        if (LoadingManager.IsInstanceValid())
            LoadingManager.instance.LoadingSceneStart -= CloseOnSceneChange;
    }

    void FinishMove() => SceneObject.SetActive(isShowing);

    void CloseOnSceneChange()
    {
        isShowing = false;
        SceneObject.SetActive(false);
    }

    /// <param name="price">The price that the player could not pay. Only used for gold and cash.</param>
    public void ShowMe(eTypeMoney kind, int price = 0, ePopupNotEnoughResourceOpenFrom from = ePopupNotEnoughResourceOpenFrom.Default)
    {
        if (isShowing)
            return;
        Trace.Event("short", $"of={kind} price={price} from={from}");
        isShowing = true;
        currentTypeMoney = kind;
        SceneObject.SetActive(true);
        MyScale(new Vector3(0.9f), Vector3.One);
        packs.Transform.DestroyChildren();
        IsSpecialCashOpenning = kind == eTypeMoney.GameMoney && from == ePopupNotEnoughResourceOpenFrom.UpgradeWeapon;
        UpdateType(kind, price);
        for (int i = 0; i < packs.Transform.ChildCount; i++)
            packs.Transform.GetChild(i).LocalPosition = new Vector3(PanelSpacing * i - PanelSpacing / 2 * (packs.Transform.ChildCount - 1), 0, 0);
        baseDialog_Big.SetActive(packs.Transform.ChildCount > 0);
        freeGold.SceneObject.SetActive(kind == eTypeMoney.FreeGold);
        baseDialog.SetActive(packs.Transform.ChildCount == 0 && kind != eTypeMoney.FreeGold);
        btnBuyMore.SetActive(kind is eTypeMoney.PayMoney or eTypeMoney.GameMoney && Game.curSceneID == SceneID.Map);
    }

    void MyScale(Vector3 from, Vector3 to)
    {
        (tweenScale.From, tweenScale.To) = (from, to);
        tweenScale.Replay();
    }

    /// <summary>Shows the packs that cover the missing amount.</summary>
    void UpdateType(eTypeMoney kind, int price)
    {
        lbMissing.Text = QUtil.GetString(TextId.CannotAfford);
        switch (kind)
        {
            case eTypeMoney.PayMoney:
                Suggest(TextId.GoldMissing, price - Game.payMoney, new(Tables.configGold, Tables.configGoldPack, Tables.configGoldPackItem));
                break;
            case eTypeMoney.GameMoney:
                Suggest(TextId.CashMissing, price - Game.gameMoney, new(Tables.configGameMoney, Tables.configGameMoneyPack, Tables.configGameMoneyPackItem));
                break;
            case eTypeMoney.FreeGold:
                freeGold.SetDisplay();
                break;
            case eTypeMoney.Pumpkin:
                AddPacks(TYPE.EVENT_TOKEN, GetConfigRecommendSet(TYPE.EVENT_TOKEN)!.Packs.records.Take(2));
                break;
            case eTypeMoney.Ticket: showTicketBuyPromo(3); break;
            case eTypeMoney.BullseyeTicket: showTicketBuyPromo(4); break;
            case eTypeMoney.Ticket_CrossBow_F1: showTicketBuyPromo(1); break;
            case eTypeMoney.Ticket_CrossBow_F2: showTicketBuyPromo(2); break;
        }
    }

    void AddPacks(TYPE kind, IEnumerable<RecommendPackRecord> shownPacks)
    {
        foreach (var pack in shownPacks)
            CreatePanel().InitInfo(pack, kind);
    }

    /// <summary>Shows the first pack with tickets for a mini game.</summary>
    /// <param name="offer">Number of the offer, which is the form of the mini game.</param>
    void showTicketBuyPromo(int offer) => AddPacks(TYPE.MONKEY_EVENT_TOKEN, GetConfigRecommendSet(TYPE.MONKEY_EVENT_TOKEN)!.GetPacks(offer).Take(1));

    PromoPackObject CreatePanel() => PromoPackTemplate.SceneObject.Copy(packs.Transform).GetComponent<PromoPackObject>()!;

    /// <param name="missingText">Text that tells how much is missing.</param>
    void Suggest(int missingText, int missing, PackTables tables)
    {
        lbMissing.Text = QUtil.ParseString(missingText, QUtil.GetStringFormatNum(missing));
        if (IsSpecialCashOpenning)
            SuggestSpecialCash(tables);
        else
            SuggestEnough(missing, tables);
    }

    /// <summary>
    /// Offers the first pack that covers the missing amount and the next larger one, or the largest pack if none does.
    /// </summary>
    void SuggestEnough(int missing, PackTables tables)
    {
        // Packs with a condition have a label.
        var plain = tables.Packs.records.FindAll(static pack => pack.label1 == "");
        int firstSufficient = plain.FindIndex(pack => tables.GetItems(pack).Sum(static item => item.amount) >= missing);
        int title = TextId.SmallerPackTitle;        // the next text id is the title of the larger pack
        foreach (var pack in firstSufficient < 0 ? plain.TakeLast(1) : plain.Skip(firstSufficient).Take(2))
        {
            var panel = CreatePanel();
            panel.InitInfo(pack, tables.GetItems(pack), TYPE.OTHER);
            panel.promoPackTitle.Text = QUtil.GetString(title++);
        }
    }

    /// <summary>Offers more cash than usual, for a limited time, to players who want to upgrade a strong gun.</summary>
    void SuggestSpecialCash(PackTables ordinary)
    {
        if (Record.curIdSpecialCashPackByGun < 1 || !Game.IsSpecialCashPackVisible())
            StartSpecialCashOffer();
        int offer = Record.curIdSpecialCashPackByGun;
        var tables = offer > 0 ? GetConfigRecommendSet(TYPE.SPEICAL_CASH)! : ordinary;
        long ticksLeft = offer > 0 ? Game.GetRemainTicksOfSpecialCashPack() : 0;
        foreach (var pack in offer > 0 ? tables.GetPacks(offer) : ordinaryCashOffers.SelectMany(tables.GetPacks))
            CreatePanel().InitInfo(pack, tables.GetItems(pack), TYPE.OTHER, ticksLeft);
    }

    static void StartSpecialCashOffer()
    {
        Record.curIdSpecialCashPackByGun = Game.GetCashOfferTypeForStrongestGunInStock();
        Record.lastTimeOpenSpecialCashPack = Record.curIdSpecialCashPackByGun > 0 ? Clock.LocalNow.Ticks : 0;
        Game.isGameResourceChanged = true;
    }

    /// <summary>Closes the dialog when its offer has expired.</summary>
    protected override void OnPhysicsStep()
    {
        if (!isShowing || !IsSpecialCashOpenning || Record.lastTimeOpenSpecialCashPack == 0 || Game.IsSpecialCashPackVisible())
            return;
        Game.ResetHistorySpecialCashPack();
        HideMe();
    }

    [Message] public void BtnCancel() => HideMe();

    /// <summary>Opens the store on the tab with the missing currency.</summary>
    [Message]
    public void BtnBuyMore()
    {
        HideMe();
        Screens.guiPayment.ShowPayment(
            currentTypeMoney == eTypeMoney.PayMoney ? GuiPayment.BankShopTab.PayMoney : GuiPayment.BankShopTab.GameMoney);
    }

    public void HideMe()
    {
        if (!isShowing)
            return;
        isShowing = IsSpecialCashOpenning = false;
        MyScale(Vector3.One, Vector3.Zero);
    }
}
