using Morvane.Engine;

namespace QProject;

/// <summary>
/// The sale of a boost, which lasts for an hour after this dialog was opened. During this time the
/// store sells the boost at the reduced price.
/// </summary>
public sealed partial class BoostSaleUI : Component
{
    public const int SALE_OFF_PRICE_NORELOAD = 1400;

    public Sprite iconGun;
    public Label namegun, remainTime, price, priceOld;
    public Stamp percent;
    public Button btnShop;

    long shownSecond = -1;

    /// <summary>Seconds until the sale ends.</summary>
    public static long SecondsLeft => Record.timeSaleBoostEnd - QUtil.GetNumberOfSecondsFromMilestone();

    protected override void OnFrame()
    {
        long secondsLeft = SecondsLeft;
        if (secondsLeft == shownSecond)
            return;
        shownSecond = secondsLeft;
        if (secondsLeft >= 0)
        {
            remainTime.Text = $"{QUtil.GetString(TextId.TimeLeft)} {QUtil.TimeToString((int)secondsLeft)}";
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
