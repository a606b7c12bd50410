namespace QProject;

// The guns that the player owns, the two that are equipped, and the one that is used in each kind of battle.
public sealed partial class QSystem
{
    const int DefaultGun = (int)GunInfos.GUNID.MP5, FirstSlotDefaultGun = (int)GunInfos.GUNID.M1911;

    /// <summary>Adds a gun, or changes the level of an owned one.</summary>
    public void InventoryUpdate(int itemID, int level)
    {
        userData.inventory[itemID] = level;
        Raise(InventoryChange);
        isGameResourceChanged = true;
        GuiManager.FindMap()?.ActiveTriggerPromo(isCrtPackExpired: true);
    }

    public bool CheckHaveGun(int idGunRecommend) => userData.inventory.ContainsKey(idGunRecommend);

    public bool IsGunUnlock(int idGun) => CheckHaveGun(idGun);

    /// <summary>Puts a gun into a slot. The caller has to check whether the player owns it.</summary>
    public void EquipedItems(int indexEquip, int curItemID)
    {
        userData.equipedItems[indexEquip] = curItemID;
        Raise(EquipedItemsChange);
        isGameResourceChanged = true;
    }

    /// <summary>Swaps the guns of the two slots.</summary>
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
    /// Replaces equipped guns that the player does not own: one default gun for the first slot, another one for
    /// all others. Also equips the first armour.
    /// </summary>
    public void FixedWrongEquipWeapon()
    {
        if (QTutorialManager.isTutorialPlay)
            return;
        var slots = userData.equipedItems;
        int fallback = FirstSlotDefaultGun;
        foreach (int slot in slots.Keys.ToArray())
        {
            if (!CheckHaveGun(slots[slot]))
                slots[slot] = fallback;
            fallback = DefaultGun;
        }
        if (slots.Count == 0)
        {
            slots[DataPlayerDefault.Default_SlotEqui1] = FirstSlotDefaultGun;
            slots[DataPlayerDefault.Default_SlotEqui2] = DefaultGun;
        }
        if (userData.armor.Count > 0)
            userData.curArmor = userData.armor.Keys.First();
    }

    /// <summary>Returns the gun in a slot for the battle that is being prepared or played; null if there is none.</summary>
    public UpgradeWeaponRecord? GetCurEquipedGun(int indexEquip) => Mode.GetGun(indexEquip);

    /// <summary>Returns the player's own gun in a slot.</summary>
    public UpgradeWeaponRecord? GetCurEquipedGunBattle(int indexEquip) =>
        userData.equipedItems.TryGetValue(indexEquip, out int gun) && Tables.configItem.GetConfigByID(gun) != null
            ? GetOwnedGunConfigById(gun)
            : null;

    /// <summary>Returns the lent gun if the player has a gun in this slot, otherwise the default gun.</summary>
    public UpgradeWeaponRecord? GetCurEquipedGunTrial(int indexEquip, int gunId) =>
        userData.equipedItems.ContainsKey(indexEquip) ? GetGunRow(gunId, 0) : GetDefaultGun();

    public UpgradeWeaponRecord? GetOwnedGunConfigById(int gunid) =>
        CheckHaveGun(gunid) ? GetGunRow(gunid, QUtil.GetLevelItem(gunid)) : null;

    public UpgradeWeaponRecord? GetDefaultGun() => GetGunRow(DefaultGun, 1);

    internal static UpgradeWeaponRecord? GetGunRow(int gun, int level) =>
        Tables.configUpgradeItem.GetConfigByIdLevel(gun, level);
}
