using Morvane.Engine;

namespace QProject;

/// <summary>A pack of the live event in a small cell: name, amount and price.</summary>
public sealed partial class PromoPackPumpkinItem : Component
{
    public Label packName, price, number;

    /// <summary>A <see cref="PurchaseItems"/>.</summary>
    [Runtime] public int purchaseIdOfBtn;

    [Message] public void BtnBuyPack() => PaymentController.instance.purchaseItemClick((PurchaseItems)purchaseIdOfBtn);
}
