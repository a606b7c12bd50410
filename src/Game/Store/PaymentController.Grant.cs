namespace QProject;

public sealed partial class PaymentController
{
    /// <summary>Gives what a product contains, once it is paid.</summary>
    public void ApplyPurchaseItemText(string Id) => ApplyPurchaseItem(new PurchasedItem(Id));

    public void ApplyPurchaseItem(PurchasedItem item) => ShowPopUpSuccessPurchase(hasGiven: false);
}
