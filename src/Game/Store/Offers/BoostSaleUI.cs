using Morvane.Engine;

namespace QProject;

/// <summary>A boost that is cheaper for an hour. The hour begins when this opens; the store sells at the lower price as long as it lasts.</summary>
public sealed partial class BoostSaleUI : Component
{
    public const int SALE_OFF_PRICE_NORELOAD = 1400;

    public Sprite iconGun;
    public Label namegun, remainTime, price, priceOld;
    public Stamp percent;
    public Button btnShop;

    long shownSecond = -1;

    /// <summary>Until the boost that is on sale costs as much as ever.</summary>
    public static long SecondsLeft => Record.timeSaleBoostEnd - QUtil.GetNumberOfSecondsFromMilestone();

    protected override void OnFrame()
    {
        long left = SecondsLeft;
        if (left == shownSecond)
            return;
        shownSecond = left;
        if (left >= 0)
        {
            remainTime.Text = $"{QUtil.GetString(TextId.TimeLeft)} {QUtil.TimeToString((int)left)}";
            return;
        }
        if (Record.idBoostSale != (int)BoostItems.None)
            Game.idBoostSale = (int)BoostItems.None;
        remainTime.Text = QUtil.GetString(TextId.SaleIsOver);
        btnShop.Enabled = false;
    }

    [Message]
    void BtnShopClick()
    {
        BtnCloseClick();
        Screens.guiPayment.ShowPayment(GuiPayment.BankShopTab.Extra);
    }

    [Message] void BtnCloseClick() => Close();

    void Close()
    {
        SceneObject.SetActive(false);
        PopupController.Instance?.Pop();
    }
}
