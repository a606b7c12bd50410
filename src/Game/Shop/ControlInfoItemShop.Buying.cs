using Morvane.Engine;

namespace QProject;

// Purchases in the shop. The player pays the price that the dialog has shown, even if prices have changed since. Nothing is
// granted unless the payment succeeds.
public sealed partial class ControlInfoItemShop
{
    static TrackingManager? Tracking => Game.trackingManager.OrNull();

    static int GetInitialBullets(ItemConfig gun) => gun.clipSize * QSystem.MagazinesWithNewGun;

    /// <summary>Asks for confirmation before a purchase. A player who cannot afford it is told what is missing instead.</summary>
    /// <param name="buy">Makes the purchase, and returns whether it succeeded.</param>
    static void ConfirmPurchase(TrackingManager.WeaponAction action, ItemConfig gun, int questionTextId, int buttonTextId, Price price, Func<bool> buy)
    {
        int level = QUtil.GetLevelItem(gun.idItem);
        bool isOnSale = Game.IsGunSale(gun.idItem);
        Tracking?.StartBuyWeapon(action, gun.idItem, level, price.Amount, price.Currency, isOnSale);
        var source = action == TrackingManager.WeaponAction.UPGRADE
            ? ePopupNotEnoughResourceOpenFrom.UpgradeWeapon
            : ePopupNotEnoughResourceOpenFrom.Default;
        if (!CanPay(gun, price, source))
            return;
        var box = QMessageBox.instance;
        void ReportEnd(TrackingManager.PurchaseResult result) =>
            Tracking?.EndBuyWeapon(action, result, gun.idItem, level, price.Amount, price.Currency, isOnSale);
        box.Show(QMessageType.Question, QUtil.GetString(TextId.Purchase), $"{QUtil.GetString(gun.idName)}\n{QUtil.GetString(questionTextId)}", () =>
        {
            box.Hide();
            ReportEnd(buy() ? TrackingManager.PurchaseResult.SUCCEEDED : TrackingManager.PurchaseResult.FAILED);
        }, () =>
        {
            box.Hide();
            ReportEnd(TrackingManager.PurchaseResult.CANCELLED);
        }, null, priceQuestion: price.Amount, priceTypeQuestion: (int)price.Currency, txtYes: QUtil.GetString(buttonTextId));
    }

    static bool CanPay(ItemConfig gun, Price price, ePopupNotEnoughResourceOpenFrom from = ePopupNotEnoughResourceOpenFrom.Default)
    {
        if (price.Currency != PriceType.Unknown)
            return Game.CanPay(price.Amount, price.Currency, from);
        // The price is a number of pieces.
        if (GetPieces(gun) >= price.Amount)
            return true;
        ShowMissingPieces();
        return false;
    }

    static bool Pay(ItemConfig gun, Price price)
    {
        if (!CanPay(gun, price))
            return false;
        if (price.Currency == PriceType.Unknown)
            GetSkins(gun)?.AddPart(0, -price.Amount);
        else
            Game.Pay(price.Amount, price.Currency);
        return true;
    }

    /// <summary>Buys the gun for cash, which is possible from its rank on.</summary>
    [Message]
    public void BuyThisItem()
    {
        if (itemConfig is not { } gun || IsPlayerHaveThis(gun.idItem))
            return;
        var price = GetCurPrice(gun);
        ConfirmPurchase(TrackingManager.WeaponAction.BUY, gun, TextId.ConfirmPurchase, TextId.Buy, price, () => BuyThisItemOK(gun, price));
    }

    static bool BuyThisItemOK(ItemConfig gun, Price price)
    {
        if (!Pay(gun, price))
            return false;
        CompletePurchase(gun, price, isForCash: true, wasOnSale: false);
        return true;
    }

    /// <summary>Buys the gun for gold, at any rank, or crafts it if it is made of pieces.</summary>
    [Message]
    public void UnlockClick()
    {
        if (itemConfig is not { } gun || IsPlayerHaveThis(gun.idItem))
            return;
        if (IsMadeOfPieces(gun))
        {
            CraftClick();
            return;
        }
        var price = GetUnlockPrice(gun);
        ConfirmPurchase(TrackingManager.WeaponAction.UNLOCK, gun, TextId.ConfirmPurchase, TextId.Buy, price,
            () => UnlockThisItemOK(gun, price, isForCash: false));
    }

    static bool UnlockThisItemOK(ItemConfig gun, Price price, bool isForCash)
    {
        if (!Pay(gun, price))
            return false;
        bool wasOnSale = EndSale(gun);
        Game.UnlockItemGun(gun.idItem);
        CompletePurchase(gun, price, isForCash, wasOnSale);
        return true;
    }

    /// <summary>Offers the gun of a skin for cash and for gold, because the skin cannot be bought without it.</summary>
    public static void BuyGunToUnlockSkin(ItemConfig gun, Action onBought)
    {
        var (cash, gold) = (GetCurPrice(gun), GetUnlockPrice(gun));
        QMessageBox.instance.ShowBuyGun(QUtil.GetString(TextId.WarningCaption), QUtil.GetString(TextId.SkinNeedsGun),
            () => Buy(cash, isForCash: true), () => Buy(gold, isForCash: false), gun);

        void Buy(Price price, bool isForCash)
        {
            QMessageBox.instance.Hide();
            if (UnlockThisItemOK(gun, price, isForCash))
                onBought();
        }
    }

    /// <summary>Ends the gun sale if it was for this gun. Returns whether it was.</summary>
    static bool EndSale(ItemConfig gun)
    {
        if (!Game.IsGunSale(gun.idItem))
            return false;
        long secondsLeft = Record.timeSaleEnd - QUtil.GetNumberOfSecondsFromMilestone();
        Game.idGunSale = 0;
        Tracking?.LogFBBuyGuntrial(gun.picName, gun.priceSale, (int)(secondsLeft / 60));
        return true;
    }

    /// <param name="isForCash">Whether the gun was bought for cash, not for gold.</param>
    static void CompletePurchase(ItemConfig gun, Price price, bool isForCash, bool wasOnSale)
    {
        BuyGunListener(gun.picName);
        GrantGun(gun);
        Shop.RefreshAllItem();
        PlayerActions.GunBought(gun.idItem);
        Game.ReportPurchase(DNATransactionBuy.WEAPON, new(DNAPackageType.ITEM, $"Weapon_{gun.picName}", "PREMIUM", 1),
            DNAPackageReward.FromPrice(price.Currency, price.Amount));
        AppsflyerEventTracking.TrackEventBuyGun(gun.picName, price.Amount, price.Currency, "WeaponShop", "None", wasOnSale);
        if (price.Currency == PriceType.PriceTypePay)
            Tracking?.SpentGold("UnlockBuyWeapons", gun.picName, price.Amount);
        Tracking?.LogFBBuyGun(gun.picName, "STORE", isForCash ? "CASHES" : "GOLDS", price.Amount, wasOnSale);
        Tracking?.LogGA_BuyGun(isForCash ? TrackingManager.GAVirtualCurrency.CASH : TrackingManager.GAVirtualCurrency.GOLD,
            price.Amount, gun.picName, skinIdx: -1);
    }

    /// <summary>Ends the first starter offer if its last remaining pack contains this gun.</summary>
    static void BuyGunListener(string gunName)
    {
        const int Starter = (int)RecommendPackMng.TYPE.STARTER;
        if (Record.curPromo == 0 && Game.GetPromoRecommend(0, Starter) is [var last]
            && Game.GetPromoPackItemsByPackID(last.index, Starter).listSkin.ContainsKey(gunName))
            Record.lastTimeOpenPromoPack = 0;
    }

    static void GrantGun(ItemConfig gun)
    {
        Game.InventoryUpdate(gun.idItem, DataPlayerDefault.Default_LevelGun);
        Game.AddBulletGun(gun.idItem, GetInitialBullets(gun));
        SoundManager.instance.PlayAudio2D(EffectID.GetGift);
    }

    [Message]
    public void BuySomeBullet()
    {
        if (itemConfig is not { } gun || GetCurAmmoPrice(gun) is not { Amount: >= 0 } price || !Game.CanPay(price.Amount, price.Currency))
            return;
        (TextChangeEff.isShowAtPos, TextChangeEff.posShow) = (true, btnAmmo.Transform.Position);
        Game.BuySomeBullet(gun.idItem);
        PlayerActions.BulletsBoughtInShop();
        Shop.RefreshAllItem();
    }

    /// <summary>
    /// Puts the gun into the first slot, and the gun from there into the second one. If both are
    /// taken, a dialog asks which gun to replace.
    /// </summary>
    [Message]
    public void EquipThisItem()
    {
        if (itemConfig is not { } gun || IsPlayerEquippedThis(gun.idItem))
            return;
        var slots = Record.equipedItems;
        if (!slots.ContainsKey(DataPlayerDefault.Default_SlotEqui1))
        {
            Game.EquipedItems(DataPlayerDefault.Default_SlotEqui1, gun.idItem);
        }
        else if (!slots.ContainsKey(DataPlayerDefault.Default_SlotEqui2))
        {
            Game.EquipedItems(DataPlayerDefault.Default_SlotEqui2, gun.idItem);
            Game.SwitchItemsEquiped();
        }
        else
        {
            Shop.EquipItem(gun.idItem);
            return;
        }
        Shop.EquipItemRefresh();
    }

    [Message]
    public void OnOpenSkinClick()
    {
        if (!QTutorialManager.isTutorialPlay && itemConfig is { } gun)
            Shop.goSkin.Open(gun);
    }

    /// <summary>Returns from the skins to the gun, which may look different now.</summary>
    public void OnCloseSkinClick()
    {
        Shop.goSkin.SceneObject.SetActive(false);
        Shop.SetDisplayMainInfo(true);
        Shop.RevealSelected();                      // the gun's card may be out of view if the skins were opened directly
        Refresh();
    }
}
