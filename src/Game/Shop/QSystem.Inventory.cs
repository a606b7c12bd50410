namespace QProject;

// Which guns the player owns, which two are equipped, and which gun a battle of each kind is fought with.
public sealed partial class QSystem
{
    const int DefaultGun = 1, FirstSlotFallback = 2;

    /// <summary>Gives a gun, or a new level to one that is owned.</summary>
    public void InventoryUpdate(int itemID, int level)
    {
        userData.inventory[itemID] = level;
        Raise(InventoryChange);
        isGameResourceChanged = true;
        GuiManager.FindMap()?.ActiveTriggerPromo(true);
    }

    public bool CheckHaveGun(int idGunRecommend) => userData.inventory.ContainsKey(idGunRecommend);

    public bool IsGunUnlock(int idGun) => CheckHaveGun(idGun);

    /// <summary>Puts a gun into a slot; whether the player owns it is the caller's concern.</summary>
    public void EquipedItems(int indexEquip, int curItemID)
    {
        userData.equipedItems[indexEquip] = curItemID;
        Raise(EquipedItemsChange);
        isGameResourceChanged = true;
    }

    public void SwitchItemsEquiped()
    {
        var slots = userData.equipedItems;
        if (!slots.TryGetValue(DataPlayerDefault.Default_SlotEqui1, out int first)
            || !slots.TryGetValue(DataPlayerDefault.Default_SlotEqui2, out int second))
            return;
        slots[DataPlayerDefault.Default_SlotEqui1] = second;
        slots[DataPlayerDefault.Default_SlotEqui2] = first;
        Raise(EquipedItemsChange);
        isGameResourceChanged = true;
    }

    /// <summary>
    /// Replaces guns that the player does not own: the first slot falls back to one gun, all others to another. The first
    /// armour becomes the one worn.
    /// </summary>
    public void FixedWrongEquipWeapon()
    {
        if (QTutorialManager.isTutorialPlay)
            return;
        var slots = userData.equipedItems;
        int fallback = FirstSlotFallback;
        foreach (int slot in slots.Keys.ToArray())
        {
            if (!CheckHaveGun(slots[slot]))
                slots[slot] = fallback;
            fallback = DefaultGun;
        }
        if (slots.Count == 0)
        {
            slots[DataPlayerDefault.Default_SlotEqui1] = FirstSlotFallback;
            slots[DataPlayerDefault.Default_SlotEqui2] = DefaultGun;
        }
        if (userData.armor.Count > 0)
            userData.curArmor = userData.armor.Keys.First();
    }

    /// <summary>The gun that the battle being prepared or played uses for a slot; null without one.</summary>
    public UpgradeWeaponRecord? GetCurEquipedGun(int indexEquip) => Mode.Gun(indexEquip);

    /// <summary>The player's own gun in a slot.</summary>
    public UpgradeWeaponRecord? GetCurEquipedGunBattle(int indexEquip) =>
        userData.equipedItems.TryGetValue(indexEquip, out int gun) && Tables.configItem.GetConfigByID(gun) != null
            ? GetOwnedGunConfigById(gun)
            : null;

    /// <summary>A lent gun, for a slot that the player has.</summary>
    public UpgradeWeaponRecord? GetCurEquipedGunTrial(int indexEquip, int gunId) =>
        userData.equipedItems.ContainsKey(indexEquip) ? GunAtLevel(gunId, 0) : GetDefaultGun();

    public UpgradeWeaponRecord? GetOwnedGunConfigById(int gunid) =>
        CheckHaveGun(gunid) ? GunAtLevel(gunid, QUtil.GetLevelItem(gunid)) : null;

    public UpgradeWeaponRecord? GetDefaultGun() => GunAtLevel(DefaultGun, 1);

    internal static UpgradeWeaponRecord? GunAtLevel(int gun, int level) =>
        Tables.configUpgradeItem.GetConfigByIdLevel(gun, level);
}
