using Morvane.Engine;

namespace QProject;

// Items that cost gold or cash: grenades, aid kits and boosts. The player pays the price that the dialog has shown, and
// gets nothing unless the payment succeeds.
public sealed partial class GuiPayment
{
    /// <summary>Returns the pack in which an item is sold; null if it is not sold.</summary>
    /// <param name="itemID">A number of the shop: a boost, grenades or aid kits.</param>
    public static PackConfig? FindPack(int itemID) =>
        Tables.configBasicGamePack.GetConfigByTypeA((byte)itemID) is { value: > 0, priceType: > 0 } pack ? pack : null;

    /// <summary>Asks whether to buy a pack.</summary>
    public static void BuyItemInGame(PackConfig pack, Action? yesAction = null) =>
        BuyItemInGame(pack.typeA, pack.icon, pack.value, (int)pack.newPrice, (PriceType)pack.priceType, yesAction, QUtil.GetString(pack.idText));

    /// <param name="yesAction">Called after the player has confirmed, even if the payment fails.</param>
    public static void BuyItemInGame(int itemID, string iconName, int amount, int price, PriceType priceType, Action? yesAction, string nameItem)
    {
        var box = QMessageBox.instance;
        var boost = (BoostItems)(itemID - QSystem.FirstBoostShopId);
        if (itemID is not (QSystem.GrenadesShopId or QSystem.AidKitsShopId) && boost is not (> BoostItems.None and < BoostItems.Count))
            return;
        // The item's own price is 0, which hides it, because the yes button shows the price.
        var item = new ItemInfoShow(true, iconName, nameItem, amount, "+", 0, (int)priceType, !boost.IsLendable());
        string about = GetDescription(boost);
        if (priceType == PriceType.PriceCanNotBuy)
        {
            box.Show(QMessageType.OKBtnOnly, QUtil.GetString(TextId.Purchase), $"{about}{QUtil.GetString(TextId.NotForSale)}", box.Hide, null, null, item);
            return;
        }
        var tracking = Game.trackingManager.OrNull();
        tracking?.StartBuyItem(itemID, amount, price, priceType);
        box.Show(QMessageType.Question, QUtil.GetString(TextId.Purchase), $"{about}{QUtil.GetString(TextId.ConfirmPurchase)}", () =>
        {
            box.Hide();
            if (BuyItemInGameOK(itemID, iconName, amount, price, priceType))
                tracking?.EndBuyItem(TrackingManager.PurchaseResult.SUCCEEDED, itemID, iconName, amount, price, priceType);
            yesAction?.Invoke();
        }, () =>
        {
            box.Hide();
            tracking?.EndBuyItem(TrackingManager.PurchaseResult.CANCELLED, itemID, iconName, amount, price, priceType);
        }, null, item, priceQuestion: price, priceTypeQuestion: (int)priceType, txtYes: QUtil.GetString(TextId.Buy));
    }

    static string GetDescription(BoostItems boost)
    {
        string effect = boost switch
        {
            BoostItems.NoLimitBullet => QUtil.GetString(TextId.InfiniteBulletsDescription),
            BoostItems.NeverReload => QUtil.GetString(TextId.NoReloadDescription),
            BoostItems.IncreaseDamage50 => QUtil.GetString(TextId.MoreDamageDescription),
            BoostItems.IncreaseFireSpeed30 => QUtil.GetString(TextId.FasterFireDescription),
            BoostItems.DoubleGold => QUtil.GetString(TextId.DoubleCashDescription),
            BoostItems.DoubleXP => QUtil.GetString(TextId.DoubleExperience),
            BoostItems.DoubleFatalRate => QUtil.GetString(TextId.DoubleCriticalDescription),
            BoostItems.NeverRepair => QUtil.GetString(TextId.NoRepairDescription),
            _ => "",
        };
        return effect == "" ? "" : $"{(boost.IsLendable() ? QUtil.GetString(TextId.PermanentEffect) + "\n" : "")}{effect}\n\n";
    }

    static bool BuyItemInGameOK(int itemID, string iconName, int amount, int price, PriceType priceType)
    {
        if (!Game.Pay(price, priceType))
            return false;
        var (name, kind) = itemID switch
        {
            QSystem.GrenadesShopId => ("Grenades", DNATransactionBuy.ITEMS_GRENADES),
            QSystem.AidKitsShopId => ("AidKit", DNATransactionBuy.ITEMS_AIDKIT),
            _ => (Game.GetBoostNameById(itemID), DNATransactionBuy.BOOST),
        };
        if (priceType == PriceType.PriceTypePay)
            Game.trackingManager.OrNull()?.SpentGold(QUtil.GetFBTrackingItemGroup(itemID), QUtil.GetFBTrackingItemName(itemID, iconName, amount), price);
        Game.AddBoostItems(itemID, amount, invi: false);
        Screens.RefreshContents();
        Game.ReportPurchase(kind, new(DNAPackageType.ITEM, name, "PREMIUM", amount), DNAPackageReward.FromPrice(priceType, price));
        if (itemID == QSystem.GrenadesShopId)
            Game.IncreaseTrackingTotalGrenadesReceive(amount);
        else if (itemID == QSystem.AidKitsShopId)
            Game.IncreaseTrackingTotalAidKitReceive(amount);
        Game.trackingManager.OrNull()?.LogGA_BuyItem(
            priceType == PriceType.PriceTypeGame ? TrackingManager.GAVirtualCurrency.CASH : TrackingManager.GAVirtualCurrency.GOLD,
            price, name, amount, TrackingManager.GAGameLocation.SHOP);
        return true;
    }
}
