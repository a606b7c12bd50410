using Morvane.Engine;

namespace QProject;

/// <summary>A boost that is cheaper for an hour. The hour begins when this opens; the store sells at the lower price as long as it lasts.</summary>
public sealed class BoostSaleUI : Component
{
    public const int SALE_OFF_PRICE_INFIBULLET = 400, SALE_OFF_PRICE_NORELOAD = 1400, SALE_OFF_PRICE_DOUBLECASH = 700, SALE_OFF_PRICE_NEVERREPAIR = 500;

    public Sprite iconGun;
    public Label namegun, remainTime, price, priceOld;
    public Stamp percent;
    public Button btnShop;

    long shownSecond = -1;

    static QSystem Game => QSystem.instance;

    static UserData Record => Game.userData;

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
        if (sale == 0 || GuiPayment.FindPack(BattleEquip.GetIdItemByBoostID((int)boost)) is not { } pack)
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

    protected override void OnFrame()
    {
        long left = Record.timeSaleBoostEnd - QUtil.GetNumberOfSecondsFromMilestone();
        if (left == shownSecond)
            return;
        shownSecond = left;
        if (left >= 0)
        {
            remainTime.Text = $"{QUtil.GetString("Remain Time")} {QUtil.TimeToString((int)left)}";
            return;
        }
        if (Record.idBoostSale != (int)BoostItems.None)
            Game.idBoostSale = (int)BoostItems.None;
        remainTime.Text = QUtil.GetString("Time Out.");
        btnShop.Enabled = false;
    }

    [Message]
    void BtnShopClick()
    {
        BtnCloseClick();
        GuiManager.instance.guiPayment.ShowPayment(GuiPayment.BankShopTab.Extra);
    }

    [Message] void BtnCloseClick() => Close();

    void Close()
    {
        SceneObject.SetActive(false);
        PopupController.Instance?.Pop();
    }
}
