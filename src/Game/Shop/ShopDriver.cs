using Morvane.Engine;

namespace QProject;

/// <summary>
/// Spends the automatic player's cash between two battles, by the buttons that a player would press: on bullets, and on whatever
/// makes the guns stronger for the least money. For that it also saves.
/// </summary>
public sealed class ShopDriver : Component
{
    /// <summary>Frames after a click until its answer is on the screen.</summary>
    const int Patience = 3;

    /// <summary>Clips and shots that it wants to have in stock at least.</summary>
    const int FewClips = 6, FewShots = 240;

    /// <summary>What it takes along, and buys with gold, when a mission has been lost.</summary>
    static readonly BoostItems[] help = [BoostItems.IncreaseDamage50, BoostItems.DoubleFatalRate];

    /// <summary>What to do next: with which gun, and by which button.</summary>
    readonly record struct Wish(ControlItemShop Gun, TagButton Button);

    public bool IsShopping { get; private set; }

    /// <summary>The mission that was next when it last went shopping. If it still is, saving any longer does not help.</summary>
    int nextMission;
    bool hasLost, isEquipped;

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

    /// <summary>Nothing lies over the map, and nothing is about to.</summary>
    public static bool IsMapFree => Game.subMapState == SubMapState.MAP_STATE_NONE && Game.listBtnBack.Count == 0
        && GuiManager.instance.curDialogShow == null && !QMessageBox.instance.isMessageBoxShowing
        && GuiManager.FindMap() is { waitingbackfromquest: false } && !GuiManager.instance.unlockItemUI.backAll.ActiveSelf;

    public void GoShopping() => StartRoutine(Spend());

    IEnumerator<Wait> Spend()
    {
        IsShopping = true;
        int next = Record.dicMission.Values.Select(static mission => mission.battleInfoID).DefaultIfEmpty().Min();
        (hasLost, nextMission) = (next == nextMission, next);
        Game.autoPlay.isAutoProcessMission = false;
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
            SayYes();
            while (Panel.upgradeeffect.IsPlaying)
                yield return Wait.Frame;
            if (Shop.obDialogEquip.ActiveSelf)
                Exchange();
            yield return Answer;
        }
        Shop.OnExitClick();
        IsShopping = false;
        Game.autoPlay.isAutoProcessMission = true;
        Game.autoPlay.CheckNewAction();
    }

    /// <summary>
    /// Called while the map shows: once the equipment is open, the stronger gun goes into the first slot, with which a battle begins.
    /// </summary>
    public void Equip()
    {
        var screen = GuiManager.instance.battleEquip;
        bool wasEquipped = isEquipped;
        isEquipped = screen.SceneObject.ActiveInHierarchy;
        if (!isEquipped || wasEquipped)
            return;
        if (screen.gun1.Gun is { } first && screen.gun2.Gun is { } second && PowerOf(first.idItem) < PowerOf(second.idItem))
            screen.OnSwitchGunClick();
        if (!hasLost)
            return;
        foreach (var boost in help)
        {
            if (!Game.CheckHaveBoostItems(boost) && !(GuiPayment.FindPack(BattleEquip.GetIdItemByBoostID((int)boost))?.newPrice <= Game.payMoney))
                continue;
            Touching.Click(screen.arrIBoostCtrl[(int)boost].SceneObject);
            SayYes();
        }
    }

    static void SayYes()
    {
        if (QMessageBox.instance.isMessageBoxShowing)
            Touching.Click(QMessageBox.instance.yesLabels[0].SceneObject);
    }

    /// <summary>The weaker of the two guns has to go.</summary>
    static void Exchange()
    {
        var (one, other) = (Shop.controlItemEquiped1, Shop.controlItemEquiped2);
        Touching.Click((PowerOf(one.curItemID) < PowerOf(other.curItemID) ? one : other).SceneObject);
        Shop.OnOKDialogEqui();
    }

    static float PowerOf(int gun) => BattleEquip.PowerOf(gun, QUtil.GetLevelItem(gun));

    Wish? FindWish()
    {
        var cells = Shop.listControlItemShop;
        foreach (var cell in cells)
            if (IsEquipped(cell) && Game.GetCurBulletGun(cell.itemConfig.idItem) < Math.Max(FewShots, FewClips * cell.itemConfig.clipSize)
                && Game.CheckCanBuySomeBullet(cell.itemConfig.idItem))
                return new Wish(cell, Panel.btnAmmo);

        float weakest = Record.equipedItems.Count < 2 ? 0 : Record.equipedItems.Values.Min(static gun => PowerOf(gun));
        if (cells.Find(cell => IsOwned(cell) && !IsEquipped(cell) && PowerOf(cell.itemConfig.idItem) > weakest) is { } better)
            return new Wish(better, Panel.btnLeft);

        float strongest = Record.equipedItems.Values.Max(static gun => (float?)PowerOf(gun)) ?? 0;
        var (best, bestGain, cost) = (default(Wish?), 0f, 0);
        foreach (var cell in cells)
        {
            if (OfferFor(cell.itemConfig, IsOwned(cell)) is not var (price, level))
                continue;
            if (hasLost && price > Game.gameMoney)
                continue;
            float gain = (BattleEquip.PowerOf(cell.itemConfig.idItem, level) - strongest) / Math.Max(1, price);
            if (gain > bestGain)
                (best, bestGain, cost) = (new Wish(cell, IsOwned(cell) ? Panel.btnRight : Panel.buttonBuyWithCash), gain, price);
        }
        return cost <= Game.gameMoney ? best : null;
    }

    static bool IsOwned(ControlItemShop cell) => Game.CheckHaveGun(cell.itemConfig.idItem);

    static bool IsEquipped(ControlItemShop cell) => Record.equipedItems.ContainsValue(cell.itemConfig.idItem);

    /// <summary>The next level of a gun, or the gun itself, if the player's rank is high enough for it.</summary>
    static (int Price, int Level)? OfferFor(ItemConfig gun, bool isOwned)
    {
        if (gun.levelUnlock < 0)
            return null;
        if (!isOwned)
            return gun.price > 0 && Game.IsItemUnlockWithCash(gun) ? (gun.price, 0) : null;
        int level = QUtil.GetLevelItem(gun.idItem) + 1;
        return ConfigManager.instance.configUpgradeItem.GetConfigByIdLevel(gun.idItem, level) is { } row && row.lockUpByRank <= Game.level
            && row.priceType == (byte)PriceType.PriceTypeGame ? (row.price, level) : null;
    }
}
