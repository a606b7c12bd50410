using System.Globalization;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// A basic pack on the first tab of the store: a table row that names no other tab. Sells gold or cash for
/// real money, or an item for gold or cash.
/// </summary>
public sealed class GuiPaymentItem : Component
{
    /// <summary>Payment types: a pack with a limited number of purchases, and one that pays every day.</summary>
    const short Limited = 1, Daily = 2;

    public Sprite icon;
    public Label lbAmount, lbSpecNote, lbPrice, TimeSaleOff;

    /// <summary>The former amount and the former price, struck through.</summary>
    public Label tooltip1, tooltip2;

    /// <summary>Icons for prices in gold and in cash.</summary>
    public SceneObject iconGoldEx, iconCashEx;

    /// <summary>Replaces the amount for a boost that lasts forever.</summary>
    public SceneObject spBoostInfi;

    /// <summary>Highlights the item for which the player came.</summary>
    public SceneObject spYellow;

    public SceneObject bonusGO;
    public Label lbBonus;

    PackConfig config;
    long shownSecond = -1;

    BoostItems Boost => (BoostItems)(config.typeA - QSystem.FirstBoostShopId);

    bool IsForRealMoney => config.priceType == 0;

    bool isSaleOffNoreload => Boost == BoostItems.NeverReload && Record.idBoostSale == (int)BoostItems.NeverReload;

    int PurchasesLeft => config.paymentParam - Record.boughtLimitedPacks.GetValueOrDefault(config.paymentIdx);

    int DaysLeft => DialogDailyPack.GetDaysLeft(config);

    /// <param name="highlightedItem">The item for which the player came, by its number in the shop.</param>
    public void SetUp(PackConfig _config, int highlightedItem)
    {
        config = _config;
        icon.SpriteName = config.icon;
        spYellow.SetActive(config.typeA == highlightedItem);
        spBoostInfi.SetActive(Boost.IsLendable());
        lbAmount.Text = Boost.IsLendable() ? ""
            : config.paymentType == Daily ? QUtil.ParseString(TextId.AmountPerDay, QUtil.GetStringFormatNum(config.value))
            : $"+{QUtil.GetStringFormatNum(config.value)}";
        lbSpecNote.Text = config.paymentType switch
        {
            Limited => QUtil.ParseString(TextId.PurchasesLeft, Math.Max(0, PurchasesLeft)),
            Daily => QUtil.ParseString(TextId.AmountInDays, QUtil.GetStringFormatNum(config.value * config.paymentParam), config.paymentParam),
            _ => config.idText == 0 ? "" : QUtil.GetString(config.idText),
        };
        tooltip1.Text = config.oldValue == 0 || config.fakePrice != "" ? "" : QUtil.GetStringFormatNum(config.oldValue);
        tooltip2.Text = config.fakePrice;
        lbBonus.Text = config.bonus != 0 ? $"+{config.bonus}%" : config.bonusText;
        ShowPrice();
    }

    void ShowPrice()
    {
        string price = config.newPrice.ToString(CultureInfo.InvariantCulture);
        lbPrice.Text = config.priceType == (byte)PriceType.PriceCanNotBuy ? QUtil.GetString(TextId.Exclusive)
            : !IsForRealMoney ? price
            : config.paymentType == Limited && PurchasesLeft <= 0 ? QUtil.GetString(TextId.SoldOut)
            : config.paymentType == Daily && DaysLeft > 0 ? QUtil.GetString(TextId.InUse) : PaymentController.GetLocalizedPrice(price);
        iconGoldEx.SetActive(config.priceType == (byte)PriceType.PriceTypePay);
        iconCashEx.SetActive(config.priceType == (byte)PriceType.PriceTypeGame);
        if (isSaleOffNoreload)
        {
            (lbPrice.Text, tooltip2.Text) = (BoostSaleUI.SALE_OFF_PRICE_NORELOAD.ToString(CultureInfo.InvariantCulture), price);
            lbBonus.Text = QUtil.GetString(TextId.SaleCaption);
        }
        TimeSaleOff.SceneObject.SetActive(isSaleOffNoreload);
        HideIfEmpty(tooltip1, tooltip2, lbAmount);
        bonusGO.SetActive(lbBonus.Text != "");
    }

    /// <summary>Hides empty labels, because their strikethrough would still be visible.</summary>
    static void HideIfEmpty(params ReadOnlySpan<Label> labels)
    {
        foreach (var label in labels)
            label.SceneObject.SetActive(label.Text != "");
    }

    protected override void OnFrame()
    {
        if (!TimeSaleOff.SceneObject.ActiveSelf)
            return;
        long secondsLeft = BoostSaleUI.SecondsLeft;
        if (secondsLeft == shownSecond)
            return;
        shownSecond = secondsLeft;
        TimeSaleOff.Text = QUtil.TimeToString((int)secondsLeft);
        if (secondsLeft < 0 || !isSaleOffNoreload)
            EndSaleOff();
    }

    /// <summary>Ends the sale of the boost, and updates the open window.</summary>
    static void EndSaleOff()
    {
        Game.idBoostSale = (int)BoostItems.None;
        Screens.RefreshContents();
    }

    [Message]
    public void OnClick()
    {
        if (!IsForRealMoney)
            BuyItem();
        else if (config.paymentType == Limited && PurchasesLeft <= 0)
            QMessageBox.instance.Refuse(QUtil.GetString(TextId.PackIsSoldOut));
        else
            PaymentController.instance.purchaseItemClick((PurchaseItems)config.paymentIdx);
    }

    void BuyItem()
    {
        if (Boost.IsLendable() && Game.GetRemainBoostItemValue(Boost) > 0)
            QMessageBox.instance.Refuse(QUtil.GetString(TextId.BoostIsOwned));
        else
            GuiPayment.BuyItemInGame(config.typeA, config.icon, config.value, isSaleOffNoreload ? BoostSaleUI.SALE_OFF_PRICE_NORELOAD : (int)config.newPrice,
                (PriceType)config.priceType, null, QUtil.GetString(config.idText));
    }
}
