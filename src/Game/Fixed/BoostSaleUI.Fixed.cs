using Morvane.Engine;

namespace QProject;

public sealed partial class BoostSaleUI
{
    public const int SALE_OFF_PRICE_INFIBULLET = 400;
    public const int SALE_OFF_PRICE_DOUBLECASH = 700;
    public const int SALE_OFF_PRICE_NEVERREPAIR = 500;

    public static int GetIdItemByBoostID(int boostID) => BattleEquip.GetIdItemByBoostID(boostID);

    static int GetPriceSaleOffBoost(BoostItems boost) => boost switch
    {
        BoostItems.NoLimitBullet => SALE_OFF_PRICE_INFIBULLET,
        BoostItems.NeverReload => SALE_OFF_PRICE_NORELOAD,
        BoostItems.DoubleGold => SALE_OFF_PRICE_DOUBLECASH,
        BoostItems.NeverRepair => SALE_OFF_PRICE_NEVERREPAIR,
        _ => 0,
    };

    public void ShowSale(BoostItems boost)
    {
        int sale = GetPriceSaleOffBoost(boost);
        if (sale == 0 || GuiPayment.FindPack(GetIdItemByBoostID((int)boost)) is not { } pack)
        {
            Close();
            return;
        }
        Game.idBoostSale = (int)boost;
        Record.timeSaleBoostEnd = QUtil.GetNumberOfSecondsFromMilestone() + DataPlayerDefault.Default_SaleInSeconds;
        SceneObject.SetActive(true);
        btnShop.Enabled = true;
        iconGun.SpriteName = pack.icon;
        namegun.Text = QUtil.GetString(pack.idText);
        priceOld.Text = QUtil.GetStringFormatNum((int)pack.newPrice);
        price.Text = QUtil.GetStringFormatNum(sale);
        percent.Text = $"{(int)((pack.newPrice - sale) / pack.newPrice * 100)}%";
    }
}
