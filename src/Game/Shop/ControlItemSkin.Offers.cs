using Morvane.Engine;
using static QProject.GunSkinManager.SkinSaleStatus;

namespace QProject;

// The action for the selected skin: use it, buy it or its gun, win it, or wait for it.
public sealed partial class ControlItemSkin
{
    public TagButton Btn_Use, Btn_Buy, Btn_Unlock, Btn_Get, Btn_Wait;
    public TagButton Btn_Del_Cheat, Btn_Get_Cheat;

    SkinForSaleRecord? skinForSaleRecord;
    long shownSecond = -1;

    void ShowAction()
    {
        var skin = SelectedSkin;
        skinForSaleRecord = skin == null ? null : Tables.configSkinForSale.GetRecordByPicName(skin.picName, skin.index);
        bool isUsable = ItemSkinDetail.IsOwned(itemConfig!, SelectedSkinIndex);
        way.SetActive(!isUsable && skin != null && skinForSaleRecord?.SellStatus != Available);
        foreach (var button in (ReadOnlySpan<TagButton>)[Btn_Use, Btn_Buy, Btn_Unlock, Btn_Get, Btn_Wait])
            button.SceneObject.SetActive(false);
        Btn_Del_Cheat.SceneObject.SetActive(Game.isUseCheat && skin != null && isUsable);
        Btn_Get_Cheat.SceneObject.SetActive(Game.isUseCheat && skin != null && !isUsable);
        if (isUsable)
        {
            bool isInUse = Game.SkinInUse(itemConfig!.picName) == SelectedSkinIndex;
            Btn_Use.SceneObject.SetActive(true);
            Btn_Use.Text = QUtil.GetString(isInUse ? TextId.SkinInUse : TextId.UseSkin);
            Btn_Use.GetComponent<Button>()!.Enabled = !isInUse;
            return;
        }
        switch (skinForSaleRecord?.SellStatus)
        {
            case Available when Game.CheckHaveGun(itemConfig!.idItem):
                Btn_Buy.SceneObject.SetActive(true);
                Btn_Buy.Price = QUtil.GetStringFormatNum(skinForSaleRecord.pricesaleoff);
                break;
            case Available:
                Btn_Unlock.SceneObject.SetActive(true);
                break;
            case InEvent:
            case var _ when skin != null && LocalServer.Current?.HasPrize(skin) == true:
                Btn_Get.SceneObject.SetActive(true);
                break;
            case null:
                Btn_Get.SceneObject.SetActive(ItemSkinDetail.GetSourceAction(skin) != null);
                break;
            case var status:
                Btn_Wait.SceneObject.SetActive(true);
                shownSecond = -1;
                Btn_Wait.Text = QUtil.GetString(status switch
                {
                    NextEvent => TextId.NextEvent,
                    WaitingForAvailable => TextId.AvailableIn,
                    _ => TextId.ComingSoon,
                });
                break;
        }
    }

    /// <summary>Updates the countdown of a skin that will be available later. In the last second it shows no time.</summary>
    void UpdateCountdown()
    {
        if (skinForSaleRecord is not { status: NextEvent or WaitingForAvailable } offer || !Btn_Wait.SceneObject.ActiveSelf)
            return;
        var status = offer.status;
        long secondsLeft = (long)offer.GetRemainTime().TotalSeconds;        // also updates the status when the time is over
        if (offer.status != status)
        {
            ShowAction();
        }
        else if (secondsLeft != shownSecond)
        {
            shownSecond = secondsLeft;
            string remainingTime = secondsLeft < 1 ? "" : QUtil.TimeToStringFull((int)secondsLeft);
            Btn_Wait.Text = $"{QUtil.GetString(status == NextEvent ? TextId.NextEvent : TextId.AvailableIn)} {remainingTime}";
        }
    }

    [Message]
    public void BtnUse_OnClick()
    {
        EquipSkin(SelectedSkinIndex);
        Shop.ctrInfoItemShop.OnCloseSkinClick();
        Shop.ctrInfoItemShop.PlayPicEff();
    }

    public void EquipSkin(int skin)
    {
        if (OwnedSkins is not { } owned)
            return;
        owned.CurrentIndex = skin;
        Game.isGameResourceChanged = true;
        Screens.battleEquip.RefreshShow();
        Shop.RefreshAllItem();
    }

    [Message]
    public void BtnGet_OnClick()
    {
        if (skinForSaleRecord != null)
            OpenEvent(Shop.HideShop);
        else
            ItemSkinDetail.GetSourceAction(SelectedSkin)?.Invoke();
    }

    /// <summary>Opens the event that gives the selected skin.</summary>
    /// <param name="closeScreens">Closes the screens that would stay open below the event.</param>
    public static void OpenEvent(Action? closeScreens = null)
    {
        if (Game.lazyEventController.OrNull()?.isValidEventTimeAndDownloadDone() != true)
        {
            ShowNotice(TextId.PlayEventForSkin);
            return;
        }
        closeScreens?.Invoke();
        GuiManager.FindMap()?.OpenHalloweenEvent();
    }

    public static void ShowNotice(int textId) => QMessageBox.instance.ShowNotice(QUtil.GetString(textId));

    /// <summary>
    /// Whether the skin's picture is missing. If so, tells the player, who cannot buy a skin without seeing it.
    /// </summary>
    bool IsImageMissing()
    {
        bool isMissing = DownloadingStatus.SceneObject.ActiveSelf || ErrorObj.ActiveSelf;
        if (isMissing)
            ShowNotice(TextId.SkinMustBeDownloaded);
        return isMissing;
    }

    [Message]
    public void BtnBuy_OnClick()
    {
        if (skinForSaleRecord is not { } offer || IsImageMissing())
            return;
        ConfirmPurchase(offer, "SkinCollection", () =>
        {
            EquipSkin(offer.skinIndex);
            SetSkinInfo(CurrentShopIndex);
        });
    }

    /// <summary>Sells a skin for gold, after a confirmation.</summary>
    /// <param name="reportSource">Where it is sold, for reports.</param>
    public static void ConfirmPurchase(SkinForSaleRecord offer, string reportSource, Action onBought)
    {
        var box = QMessageBox.instance;
        int price = offer.pricesaleoff;
        string skinName = QUtil.GetString(GunSkinManager.instance.GetNameID(offer.picName, offer.skinIndex));
        box.Show(QMessageType.Question, skinName, QUtil.GetString(TextId.BuySkin), () =>
        {
            box.Hide();
            if (!Game.Pay(price, PriceType.PriceTypePay))
                return;
            Game.UnlockGunSkinOnly(offer.picName, offer.skinIndex);
            SoundManager.instance.PlayAudio2D(EffectID.GetGift);
            string name = $"{offer.picName}_{offer.skinIndex}";
            Game.trackingManager.OrNull()?.LogFBSellingSkin(name, price, reportSource, "GUN-SKIN");
            Game.trackingManager.OrNull()?.LogGA_BuyGun(TrackingManager.GAVirtualCurrency.GOLD, price, offer.picName, offer.skinIndex);
            Game.ReportPurchase(DNATransactionBuy.GUN_SKIN, new(DNAPackageType.ITEM, name, "PREMIUM", 1),
                DNAPackageReward.FromPrice(PriceType.PriceTypePay, price));
            onBought();
        }, box.Hide, null, priceQuestion: price, priceTypeQuestion: (int)PriceType.PriceTypePay, txtYes: QUtil.GetString(TextId.Buy));
    }

    [Message]
    public void BtnUnlock_OnClick()
    {
        if (!IsImageMissing())
            ControlInfoItemShop.BuyGunToUnlockSkin(itemConfig!, () => SetSkinInfo(CurrentShopIndex));
    }

    [Message] public void BtnDel_Cheat_OnClick() => Cheat(-1);
    [Message] public void BtnGet_Cheat_OnClick() => Cheat(1);

    void Cheat(int sign)
    {
        if (SelectedSkin is not { } skin || OwnedSkins is not { } owned)
            return;
        owned.AddPart(skin.index, sign * skin.numOfPart);
        if (sign < 0 && owned.CurrentIndex == skin.index)
            owned.CurrentIndex = 0;
        Shop.RefreshAllItem();
        SetSkinInfo(CurrentShopIndex);
    }
}
