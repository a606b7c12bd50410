using Morvane.Engine;

namespace QProject;

/// <summary>
/// A pack that can be bought, wherever one is shown. Its row in the tables says what stands on it, where and how large; the other files
/// lay it out and let its time run.
/// </summary>
public sealed partial class PromoPackObject : Component
{
    /// <summary>The pack that sells the boost against reloading, which now and then is cheaper.</summary>
    const string NoReload = "No reload";
    const int NoReloadProduct = -11;

    public Label promoPackTitle, promoPackPrice, promoPackFakePrice;
    public SceneObject btnBuy, arrowFakePrice;

    public SceneObject itemsPos;
    public PromoPackItem prefabItem;
    public Sprite bgSprite;

    /// <summary>Two more lines: what is saved, how often or for how many days.</summary>
    public Label extraText1, extraText2;

    public SceneObject lifeTimeObj;
    public Label lifeTimeText;

    /// <summary>Stands in the clock's place on a pack that can be bought only once.</summary>
    public SceneObject soldOnce;

    /// <summary>Ribbons over the upper edge: one with words, one that is a picture.</summary>
    public SceneObject bgBonus;
    public Label bgBonusDes;
    public Sprite bandRoll;

    public Sprite highlightText;
    public SceneObject highlightItem, highlightItem2;

    /// <summary>What the button buys: a product, or below 0 a thing of the shop for gold.</summary>
    [Runtime] public int purchaseIdOfBtn;

    [Runtime] public RecommendPackMng.TYPE crtType;

    /// <summary>The pack that is shown, and what is in it.</summary>
    RecommendPackRecord cofPack_temp;
    List<RecommendPackItemRecord> cofItemPack_temp = [];

    bool IsForGold => purchaseIdOfBtn < 0 && purchaseIdOfBtn != (int)PurchaseItems.RestorePurchase;

    public static bool IsSaleOffNoreload(RecommendPackRecord pack) => pack.name == NoReload && Record.idBoostSale == (int)BoostItems.NeverReload;

    /// <summary>Lays the panel out for a pack of a kind that has tables.</summary>
    /// <inheritdoc cref="InitInfo(RecommendPackRecord, List{RecommendPackItemRecord}, RecommendPackMng.TYPE, long)"/>
    public void InitInfo(RecommendPackRecord cofPack, RecommendPackMng.TYPE type, long lifeTime = 0) =>
        InitInfo(cofPack, RecommendPackMng.GetConfigRecommendSet(type)!.ItemsOf(cofPack), type, lifeTime);

    /// <summary>Lays the panel out, once.</summary>
    /// <param name="lifeTime">Ticks that the pack is still there; below 1 for as long as it likes.</param>
    public void InitInfo(RecommendPackRecord cofPack, List<RecommendPackItemRecord> cofItemPack, RecommendPackMng.TYPE type, long lifeTime = 0)
    {
        (cofPack_temp, cofItemPack_temp, crtType, purchaseIdOfBtn) = (cofPack, cofItemPack, type, cofPack.purchaseId);
        LayOutGround();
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

    /// <summary>Lets the descriptions of its things come one after the other. Answers when the next one may.</summary>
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
        int price = IsSaleOffNoreload(cofPack_temp) ? BoostSaleUI.SALE_OFF_PRICE_NORELOAD : (int)cofPack_temp.price;
        GuiPayment.BuyItemInGame(-purchaseIdOfBtn, first.icon, first.amount, price, PriceType.PriceTypePay, null, QUtil.GetString(first.totalGold));
    }
}
