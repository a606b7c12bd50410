using Morvane.Engine;

namespace QProject;

/// <summary>
/// A pack that can be bought, wherever it is shown. Its table row defines the contents, positions and sizes. The other
/// files of this class contain the layout and the countdown.
/// </summary>
public sealed partial class PromoPackObject : Component
{
    /// <summary>The pack with the no-reload boost, which is on sale from time to time.</summary>
    const string NoReload = "No reload";
    const int NoReloadProductId = -11;

    public Label promoPackTitle, promoPackPrice, promoPackFakePrice;
    public SceneObject btnBuy, arrowFakePrice;

    public SceneObject itemsPos;
    public PromoPackItem prefabItem;
    public Sprite bgSprite;

    /// <summary>Two extra lines, for the discount, the number of purchases left, or the number of days.</summary>
    public Label extraText1, extraText2;

    public SceneObject lifeTimeObj;
    public Label lifeTimeText;

    /// <summary>Replaces the countdown on a pack that can only be bought once.</summary>
    public SceneObject soldOnce;

    /// <summary>Ribbons at the top edge: one with a text, and one that is a picture.</summary>
    public SceneObject bgBonus;
    public Label bgBonusDes;
    public Sprite bandRoll;

    public Sprite highlightText;
    public SceneObject highlightItem, highlightItem2;

    /// <summary>What the button buys: a product, or, if negative, an item of the shop for gold.</summary>
    [Runtime] public int purchaseIdOfBtn;

    [Runtime] public RecommendPackMng.TYPE crtType;

    /// <summary>The displayed pack.</summary>
    RecommendPackRecord cofPack_temp;

    /// <summary>The contents of the displayed pack.</summary>
    List<RecommendPackItemRecord> cofItemPack_temp = [];

    bool IsForGold => purchaseIdOfBtn < 0 && purchaseIdOfBtn != (int)PurchaseItems.RestorePurchase;

    public static bool IsSaleOffNoreload(RecommendPackRecord pack) => pack.name == NoReload && Record.idBoostSale == (int)BoostItems.NeverReload;

    /// <summary>Lays the panel out for a pack of a kind that has tables.</summary>
    /// <inheritdoc cref="InitInfo(RecommendPackRecord, List{RecommendPackItemRecord}, RecommendPackMng.TYPE, long)"/>
    public void InitInfo(RecommendPackRecord cofPack, RecommendPackMng.TYPE type, long lifeTime = 0) =>
        InitInfo(cofPack, RecommendPackMng.GetConfigRecommendSet(type)!.GetItems(cofPack), type, lifeTime);

    /// <summary>Fills the panel. Called only once.</summary>
    /// <param name="lifeTime">Remaining time of the pack in ticks; below 1 if there is no limit.</param>
    public void InitInfo(RecommendPackRecord cofPack, List<RecommendPackItemRecord> cofItemPack, RecommendPackMng.TYPE type, long lifeTime = 0)
    {
        (cofPack_temp, cofItemPack_temp, crtType, purchaseIdOfBtn) = (cofPack, cofItemPack, type, cofPack.purchaseId);
        LayOutBackground();
        ShowPrice();
        ShowFormerPrice();
        ShowExtraTexts();
        ShowItems();
        ShowRibbons();
        ShowHighlights();
        StartCountdown(lifeTime);
        soldOnce.SetActive(cofPack.buyTimes == 1 && lifeTime < 1);
        CheckSaleOffNoReload(cofPack);
    }

    /// <summary>Shows the explanations of its items one after the other. Returns the delay of the next animation.</summary>
    public float UpdateTweenDelay(float currentdelay, float delayoffset)
    {
        foreach (var item in itemsPos.Transform)
            currentdelay = item.GetComponent<PromoPackItem>()!.UpdateTweenDelay(currentdelay, delayoffset);
        return currentdelay;
    }

    [Message]
    public void BtnBuyPack()
    {
        if (IsForGold)
            BuyForGold();
        else if (Game.isNetworkAvailable || purchaseIdOfBtn is not ((int)PurchaseItems.DailyGoldPack or (int)PurchaseItems.DailyCashPack))
            PaymentController.instance.purchaseItemClick((PurchaseItems)purchaseIdOfBtn);
    }

    void BuyForGold()
    {
        if (cofItemPack_temp is not [var first, ..])
            return;
        // In these packs, totalGold is the text id of the item's name.
        int price = IsSaleOffNoreload(cofPack_temp) ? BoostSaleUI.SALE_OFF_PRICE_NORELOAD : (int)cofPack_temp.price;
        GuiPayment.BuyItemInGame(-purchaseIdOfBtn, first.icon, first.amount, price, PriceType.PriceTypePay, null, QUtil.GetString(first.totalGold));
    }
}
