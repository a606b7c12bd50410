using System.Globalization;
using Morvane.Engine;

namespace QProject;

/// <summary>The pack of a sale, which appears with an animation.</summary>
public sealed class EventPackObject : Component
{
    public Label lblPrice, lblResourceAmount;
    public Stamp lblSaleoffInfo;
    public TweenScale twScale;
    public TweenRotation twRotation;

    PurchaseItems m_purchaseItem;

    public void InitPackage(PurchaseItems itemInfo, float usdPrice, int amount, string saleoffinfo)
    {
        m_purchaseItem = itemInfo;
        lblPrice.Text = PaymentController.GetLocalizedPrice(usdPrice.ToString(CultureInfo.InvariantCulture));
        lblResourceAmount.Text = QUtil.GetStringFormatNum(amount);
        lblSaleoffInfo.Text = saleoffinfo;
    }

    public void Show()
    {
        twScale.Replay();
        twRotation.Replay();
    }

    [Message] public void BtnBuyPack() => PaymentController.instance.purchaseItemClick(m_purchaseItem);
}
