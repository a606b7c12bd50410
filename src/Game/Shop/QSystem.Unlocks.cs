namespace QProject;

// Granting guns, skins and gloves.
public sealed partial class QSystem
{
    internal const int MagazinesWithNewGun = 10;

    /// <summary>Saves the rank at which the player unlocked a gun in the shop.</summary>
    public void UnlockItemGun(int idGun)
    {
        if (userData.unlockinventory.TryAdd(idGun, userData.level))
            isGameResourceChanged = true;
    }

    /// <summary>
    /// Grants a gun with ten magazines, if the player does not own it, and all pieces of one of its skins, unless that is 0.
    /// </summary>
    public void UnlockGunByEvent(int idGun, int skin)
    {
        if (Tables.configItem.GetConfigByID(idGun) is not { } gun)
            return;
        if (!CheckHaveGun(idGun))
        {
            UnlockItemGun(idGun);
            InventoryUpdate(idGun, DataPlayerDefault.Default_LevelGun);
            AddBulletGun(idGun, MagazinesWithNewGun * gun.clipSize);
        }
        if (skin != 0)
        {
            var skins = Tables.configItemSkin.GetSkinRecords(gun.picName);
            GrantSkin(gun, skin, skins.GetValueOrDefault(skin)?.numOfPart ?? 1);
        }
        if (idGun == userData.idGunSale)
            idGunSale = 0;
    }

    /// <summary>Grants a gun with bullets. If the player already owns it, it keeps its level.</summary>
    void GrantGunWithBullets(int gun, int bullets)
    {
        if (!CheckHaveGun(gun))
            InventoryUpdate(gun, DataPlayerDefault.Default_LevelGun);
        AddBulletGun(gun, bullets);
    }

    /// <summary>Grants a complete skin, but not its gun.</summary>
    public void UnlockGunSkinOnly(string picName, int skin)
    {
        if (Tables.configItem.GetConfigByName(picName) is { } gun
            && Tables.configItemSkin.GetSkinRecord(picName, skin) is { } record)
            GrantSkin(gun, skin, record.numOfPart);
    }

    void GrantSkin(ItemConfig gun, int skin, int pieces)
    {
        var skins = GetSkins(gun);
        skins.AddPart(skin, pieces);
        skins.CurrentIndex = skin;
    }

    /// <summary>Adds pieces of a gun's skin.</summary>
    public void AddSkinPart(int gunid, int skinid, int number, bool invi = false)
    {
        if (Tables.configItem.GetConfigByID(gunid) is not { } gun)
            return;
        GetSkins(gun).AddPart(skinid, number);
        if (!invi)
            (TextChangeEff.skinpartamount, TextChangeEff.gunid, TextChangeEff.skinid) = (number, gunid, skinid);
        Raise(SkinPartChange);
    }

    /// <param name="gun">Picture name of the gun.</param>
    public bool HasSkin(string gun, int skin) => userData.gunSkinData.GetValueOrDefault(gun)?.IsEnable(skin) == true;

    /// <summary>Returns the skin that a gun uses; 0 for its default look.</summary>
    public int SkinInUse(string gun) => userData.gunSkinData.GetValueOrDefault(gun)?.CurrentIndex ?? 0;

    /// <summary>Returns the number of pieces that the player has of a skin.</summary>
    public int GetCurrentSkinPiece(string gunName, int skinIdx) =>
        userData.gunSkinData.GetValueOrDefault(gunName)?.GetPart(skinIdx) ?? 0;

    /// <summary>
    /// Returns the skins of a gun. Creates them for a gun that was added to the tables after the record was created.
    /// </summary>
    SkinData GetSkins(ItemConfig gun)
    {
        if (!userData.gunSkinData.TryGetValue(gun.picName, out var skins))
            userData.gunSkinData[gun.picName] = skins = new SkinData(gun.idItem);
        return skins;
    }

    public void UnlockGlove(int gloveid)
    {
        if (userData.listHandSkin?.Contains(gloveid) != false)
            return;
        userData.listHandSkin.Add(gloveid);
        isGameResourceChanged = true;
    }

    /// <summary>Whether a gun is on sale now. Ends the sale if its time is over.</summary>
    public bool IsGunSale(int id)
    {
        if (id != userData.idGunSale || CheckHaveGun(id))
            return false;
        if (userData.timeSaleEnd >= QUtil.GetNumberOfSecondsFromMilestone())
            return true;
        if (userData.idGunSale != 0)
            idGunSale = 0;
        return false;
    }

    /// <summary>Whether the player has the rank to buy a gun for cash.</summary>
    public bool IsItemUnlockWithCash(ItemConfig? itemcf) => itemcf != null && userData.level >= itemcf.levelUnlock;

    /// <summary>Returns all guns with all of their skins, without any pieces.</summary>
    public Dictionary<string, SkinData> InitDefaultGunSkin()
    {
        var skins = new Dictionary<string, SkinData>();
        foreach (var gun in Tables.configItem.GetAllConfig())
        {
            var gunSkins = skins[gun.picName] = new SkinData(gun.idItem);
            foreach (int skin in Tables.configItemSkin.GetSkinRecords(gun.picName).Keys)
                gunSkins.AddPart(skin, 0);
        }
        return skins;
    }
}
