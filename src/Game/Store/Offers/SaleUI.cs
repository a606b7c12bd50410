using Morvane.Engine;

namespace QProject;

/// <summary>
/// The sale of a gun, which lasts for an hour after this dialog was opened. During this time the
/// shop sells the gun at the reduced price.
/// </summary>
public sealed class SaleUI : Component
{
    public Sprite iconGun;
    public Label namegun, remainTime, price, priceOld;
    public Stamp percent;

    /// <summary>Icons for cash and for gold before both prices.</summary>
    public SceneObject iconGameMoneyOld, iconPayMoneyOld;

    public SceneObject btnTry;

    /// <summary>Covers the button to the shop when the sale is over.</summary>
    public SceneObject DisBuyGO;

    long shownSecond = -1;

    public void ShowSale(int id, bool trialbtn)
    {
        if (id == Game.idGunSale || Game.CheckHaveGun(id) || Tables.configItem.GetConfigByID(id) is not { priceUnlock: > 0 } gun)
        {
            Close();
            return;
        }
        Game.idGunSale = id;
        Record.timeSaleEnd = QUtil.GetNumberOfSecondsFromMilestone() + DataPlayerDefault.Default_SaleInSeconds;
        SceneObject.SetActive(true);
        iconGun.SpriteName = gun.picName;
        namegun.Text = QUtil.GetString(gun.idName);
        price.Text = QUtil.GetStringFormatNum(gun.priceSale);
        priceOld.Text = QUtil.GetStringFormatNum(gun.priceUnlock);
        bool isForCash = gun.priceTypeUnlock == (int)PriceType.PriceTypeGame;
        iconGameMoneyOld.SetActive(isForCash);
        iconPayMoneyOld.SetActive(!isForCash);
        percent.Text = QUtil.ParseString(TextId.PercentOff, (gun.priceUnlock - gun.priceSale) * 100 / gun.priceUnlock);
        btnTry.SetActive(trialbtn && GunTrainManager.IsLent(id));
    }

    protected override void OnFrame()
    {
        long secondsLeft = Record.timeSaleEnd - QUtil.GetNumberOfSecondsFromMilestone();
        if (secondsLeft == shownSecond)
            return;
        shownSecond = secondsLeft;
        remainTime.Text = secondsLeft < 0
            ? QUtil.GetString(TextId.SaleIsOver)
            : $"{QUtil.GetString(TextId.SaleTimeLeft)} {QUtil.TimeToString((int)secondsLeft)}";
        DisBuyGO.SetActive(secondsLeft < 0);
    }

    [Message]
    void BtnShopClick()
    {
        Close();
        Screens.controlShop.ShowShop(Game.idGunSale);
    }

    [Message]
    void BtnTryClick()
    {
        Close();
        GuiManager.FindMap()?.GotoGunTrialMission();
    }

    [Message] void BtnCloseSlick() => Close();

    void Close()
    {
        SceneObject.SetActive(false);
        PopupController.Instance?.Pop();
    }
}
