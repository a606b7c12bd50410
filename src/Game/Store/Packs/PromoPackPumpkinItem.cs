using System.Globalization;
using Morvane.Engine;

namespace QProject;

/// <summary>A pack of the live event in a small cell: its name, how much is in it, and its price.</summary>
public sealed class PromoPackPumpkinItem : Component
{
    public Label packName, price, number;

    /// <summary>A <see cref="PurchaseItems"/>.</summary>
    [Runtime] public int purchaseIdOfBtn;

    public void UpdateInfo(RecommendPackRecord cofPack)
    {
        purchaseIdOfBtn = cofPack.purchaseId;
        packName.Text = QUtil.GetString(cofPack.name);
        price.Text = PaymentController.GetLocalizedPrice(cofPack.price.ToString(CultureInfo.InvariantCulture));
        number.Text = QUtil.GetStringFormatNum(
            ConfigManager.instance.configRecommendPackItem_Event.GetListItemByPackID(cofPack.index).FirstOrDefault()?.amount ?? 0);
    }

    [Message] public void BtnBuyPack() => PaymentController.instance.purchaseItemClick((PurchaseItems)purchaseIdOfBtn);
}
