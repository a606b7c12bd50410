using Morvane.Engine;

namespace QProject;

// Upgrading guns, and crafting those that are made of pieces.
public sealed partial class ControlInfoItemShop
{
    const float RefreshDelaySeconds = 0.75f;

    public ControlItemShopUpgradeEffect upgradeeffect;

    /// <summary>Asks whether to upgrade the gun by one level. The upgrade is paid and applied after the animation.</summary>
    [Message]
    public void UpgradeThisItem()
    {
        if (itemConfig is not { } gun || !IsPlayerHaveThis(gun.idItem) || IsEquipMaxUpgrade(gun)
            || !IsCanUpgradeByRank(gun, QUtil.GetLevelItem(gun.idItem) + 1, out _))
            return;
        var price = GetCurPrice(gun);
        ConfirmPurchase(TrackingManager.WeaponAction.UPGRADE, gun, TextId.ConfirmUpgrade, TextId.Upgrade, price, () =>
        {
            if (QTutorialManager.isTutorialPlay)
                return UpgradeThisItemOK(gun, price);
            upgradeeffect.StartEffectUpgradeGun(gun.idItem, () => UpgradeThisItemOK(gun, price));
            return true;
        });
    }

    /// <summary>Whether the player has the rank for the gun's next level, and can afford it.</summary>
    internal static bool CanUpgrade(int id)
    {
        if (Tables.configItem.GetConfigByID(id) is not { } gun || IsEquipMaxUpgrade(gun) || !IsCanUpgradeByRank(gun, QUtil.GetLevelItem(id) + 1, out _))
            return false;
        var price = GetCurPrice(gun);
        return price.Amount <= (price.Currency == PriceType.Unknown ? GetPieces(gun) : Game.GetBalance(price.Currency));
    }

    static bool IsEquipMaxUpgrade(ItemConfig gun) =>
        QUtil.GetLevelItem(gun.idItem) >= GetMaxLevelItem(gun);

    static int GetMaxLevelItem(ItemConfig gun) => Tables.configUpgradeItem.GetConfigLevelMaxById(gun.idItem);

    bool UpgradeThisItemOK(ItemConfig gun, Price price)
    {
        if (IsEquipMaxUpgrade(gun) || !Pay(gun, price))
            return false;
        int level = QUtil.GetLevelItem(gun.idItem) + 1;
        // An upgrade cools the gun down.
        if (Record.inventoryOverHeat.ContainsKey(gun.idItem))
            Record.inventoryOverHeat[gun.idItem] = SavedText.Format(QUtil.GetNumberOfSecondsFromMilestone());
        Game.InventoryUpdate(gun.idItem, level);
        SetPrice(btnAmmo, GetCurAmmoPrice(gun));        // at once, so that players pay the displayed price
        isUpgraded = true;
        if (QTutorialManager.isTutorialPlay)
            Shop.RefreshAllItem();
        else
            Shop.RefreshAllItem(RefreshDelaySeconds);
        ReportUpgrade(gun, price, level);
        return true;
    }

    static void ReportUpgrade(ItemConfig gun, Price price, int level)
    {
        Game.ReportPurchase(DNATransactionBuy.UPGRADE_WEAPON, new(DNAPackageType.ITEM, $"Levelup_{gun.picName}", "PREMIUM", 1),
            DNAPackageReward.FromPrice(price.Currency, price.Amount));
        Tracking?.LogFBUpgradeGun(gun.picName, price.Amount, level);
        PlayerActions.GunUpgraded(gun.idItem, level, isFullyUpgraded: IsEquipMaxUpgrade(gun));
    }

    /// <summary>Crafts the gun from its pieces.</summary>
    [Message]
    public void CraftClick()
    {
        if (itemConfig is not { } gun || GetRequiredPieces(gun) is not { } needed || IsPlayerHaveThis(gun.idItem)
            || !Pay(gun, new Price(needed, PriceType.Unknown)))
            return;
        Game.UnlockItemGun(gun.idItem);
        GrantGun(gun);
        Shop.RefreshAllItem();
    }

    /// <summary>Tells the player which event gives pieces. While it runs, the dialog leads there.</summary>
    static void ShowMissingPieces()
    {
        var box = QMessageBox.instance;
        if (Game.lazyEventController.OrNull()?.isValidMonkeyEventTimeAndDownloadDone() != true)
        {
            var pieces = Tables.configItemSkin.GetSkinRecord(EventStatics.monkeyEventGunName, EventStatics.monkeyEventSkinId);
            box.ShowNotice(pieces != null && LocalServer.FindNextWith(pieces) is { } next
                ? QUtil.ParseString(TextId.PiecesMissingEventStartsOn, QUtil.DayToString(next.FirstDay))
                : QUtil.GetString(Game.isNetworkAvailable ? TextId.PiecesMissingEventOver : TextId.PiecesMissingOffline));
            return;
        }
        box.Show(QMessageType.Question, QUtil.GetString(TextId.NoticeCaption), QUtil.GetString(TextId.PiecesMissingEventRunning), () =>
        {
            box.Hide();
            Shop.HideShop();
            Screens.eventGunTrial.ShowEvent();
        }, box.Hide);
    }
}
