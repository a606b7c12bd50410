using System.Globalization;

namespace QProject;

public sealed partial class PromoPackPumpkinItem
{
    public void UpdateInfo(RecommendPackRecord cofPack)
    {
        purchaseIdOfBtn = cofPack.purchaseId;
        packName.Text = QUtil.GetString(cofPack.name);
        price.Text = PaymentController.GetLocalizedPrice(cofPack.price.ToString(CultureInfo.InvariantCulture));
        number.Text = QUtil.GetStringFormatNum(
            Tables.configRecommendPackItem_Event.GetListItemByPackID(cofPack.index).FirstOrDefault()?.amount ?? 0);
    }
}
