using Morvane.Engine;

namespace QProject;

/// <summary>
/// Spends the automatic player's cash between two battles, by the buttons that a player would press: bullets, then whatever
/// makes the guns stronger for the least money.
/// </summary>
public sealed class ShopDriver : Component
{
    /// <summary>Frames after a click until its answer is on the screen.</summary>
    const int Patience = 3;

    /// <summary>Clips that it wants to have in stock.</summary>
    const int FewClips = 6;

    /// <summary>What to do next: with which gun, and by which button.</summary>
    readonly record struct Wish(ControlItemShop Gun, TagButton Button);

    public bool IsShopping { get; private set; }

    static QSystem Game => QSystem.instance;

    static UserData Record => Game.userData;

    static ControlShop Shop => GuiManager.instance.controlShop;

    static ControlInfoItemShop Panel => Shop.ctrInfoItemShop;

    static Wait Answer
    {
        get
        {
            int until = Clock.Frame + Patience;
            return Wait.Until(() => Clock.Frame >= until);
        }
    }

    public void GoShopping()
    {
        if (!IsShopping)
            StartRoutine(Spend());
    }

    IEnumerator<Wait> Spend()
    {
        IsShopping = true;
        GuiManager.FindMap()?.OpenShop();
        yield return Answer;
        while (Shop.SceneObject.ActiveInHierarchy && FindWish() is var (gun, button))
        {
            Touching.Click(gun.SceneObject);
            yield return Answer;
            if (!button.SceneObject.ActiveInHierarchy || button.GetComponent<Button>() is not { Enabled: true })
                break;
            Touching.Click(button.SceneObject);
            yield return Answer;
            if (QMessageBox.instance.isMessageBoxShowing)
                Touching.Click(QMessageBox.instance.yesLabels[0].SceneObject);
            while (Panel.upgradeeffect.IsPlaying)
                yield return Wait.Frame;
            if (Shop.obDialogEquip.ActiveSelf)
                Exchange();
            yield return Answer;
        }
        Shop.OnExitClick();
        IsShopping = false;
    }

    /// <summary>The weaker of the two guns has to go.</summary>
    static void Exchange()
    {
        var (one, other) = (Shop.controlItemEquiped1, Shop.controlItemEquiped2);
        Touching.Click((PowerOf(one.curItemID) < PowerOf(other.curItemID) ? one : other).SceneObject);
        Shop.OnOKDialogEqui();
    }

    static float PowerOf(int gun) => PowerOf(gun, QUtil.GetLevelItem(gun));

    static float PowerOf(int gun, int level)
    {
        var guns = ConfigManager.instance.configUpgradeItem;
        return guns.GetConfigByIdLevel(gun, level) is { } row ? guns.GetWeaponPower(row) : 0;
    }

    static Wish? FindWish()
    {
        var cells = Shop.listControlItemShop;
        foreach (var cell in cells)
            if (IsEquipped(cell) && Game.GetCurBulletGun(cell.itemConfig.idItem) < FewClips * cell.itemConfig.clipSize
                && Game.CheckCanBuySomeBullet(cell.itemConfig.idItem))
                return new Wish(cell, Panel.btnAmmo);

        float weakest = Record.equipedItems.Count < 2 ? 0 : Record.equipedItems.Values.Min(static gun => PowerOf(gun));
        if (cells.Find(cell => IsOwned(cell) && !IsEquipped(cell) && PowerOf(cell.itemConfig.idItem) > weakest) is { } better)
            return new Wish(better, Panel.btnLeft);

        float strongest = Record.equipedItems.Values.Max(static gun => (float?)PowerOf(gun)) ?? 0;
        var (best, bestGain) = (default(Wish?), 0f);
        foreach (var cell in cells)
        {
            if (OfferFor(cell.itemConfig, IsOwned(cell)) is not var (price, level))
                continue;
            float gain = (PowerOf(cell.itemConfig.idItem, level) - strongest) / Math.Max(1, price);
            if (gain > bestGain)
                (best, bestGain) = (new Wish(cell, IsOwned(cell) ? Panel.btnRight : Panel.buttonBuyWithCash), gain);
        }
        return best;
    }

    static bool IsOwned(ControlItemShop cell) => Game.CheckHaveGun(cell.itemConfig.idItem);

    static bool IsEquipped(ControlItemShop cell) => Record.equipedItems.ContainsValue(cell.itemConfig.idItem);

    /// <summary>The next level of a gun, or the gun itself, if it can be had for the cash at hand.</summary>
    static (int Price, int Level)? OfferFor(ItemConfig gun, bool isOwned)
    {
        if (gun.levelUnlock < 0)
            return null;
        if (!isOwned)
            return gun.price > 0 && gun.price <= Game.gameMoney && Game.IsItemUnlockWithCash(gun) ? (gun.price, 0) : null;
        int level = QUtil.GetLevelItem(gun.idItem) + 1;
        return ConfigManager.instance.configUpgradeItem.GetConfigByIdLevel(gun.idItem, level) is { } row && row.lockUpByRank <= Game.level
            && row.priceType == (byte)PriceType.PriceTypeGame && row.price <= Game.gameMoney ? (row.price, level) : null;
    }
}
