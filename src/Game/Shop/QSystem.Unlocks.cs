namespace QProject;

// Guns, skins and gloves that are given, not bought.
public sealed partial class QSystem
{
    internal const int ClipsWithNewGun = 10;

    /// <summary>Notes at which rank the player unlocked a gun in the shop.</summary>
    public void UnlockItemGun(int idGun)
    {
        if (userData.unlockinventory.TryAdd(idGun, userData.level))
            isGameResourceChanged = true;
    }

    /// <summary>Gives a gun with ten magazines, if the player lacks it, and one of its skins, whole, unless that is 0.</summary>
    public void UnlockGunByEvent(int idGun, int skin)
    {
        if (Tables.configItem.GetConfigByID(idGun) is not { } gun)
            return;
        if (!CheckHaveGun(idGun))
        {
            UnlockItemGun(idGun);
            InventoryUpdate(idGun, DataPlayerDefault.Default_LevelGun);
            AddBulletGun(idGun, ClipsWithNewGun * gun.clipSize);
        }
        if (skin != 0)
        {
            var skins = Tables.configItemSkin.GetSkinRecords(gun.picName);
            GiveSkin(gun, skin, skins.GetValueOrDefault(skin)?.numOfPart ?? 1);
        }
        if (idGun == userData.idGunSale)
            idGunSale = 0;
    }

    /// <summary>Gives a gun with bullets. One that the player has keeps its level.</summary>
    void GiveStockedGun(int gun, int bullets)
    {
        if (!CheckHaveGun(gun))
            InventoryUpdate(gun, DataPlayerDefault.Default_LevelGun);
        AddBulletGun(gun, bullets);
    }

    /// <summary>Gives a whole skin, but not its gun.</summary>
    public void UnlockGunSkinOnly(string picName, int skin)
    {
        if (Tables.configItem.GetConfigByName(picName) is { } gun
            && Tables.configItemSkin.GetSkinRecord(picName, skin) is { } record)
            GiveSkin(gun, skin, record.numOfPart);
    }

    void GiveSkin(ItemConfig gun, int skin, int pieces)
    {
        var skins = SkinsOf(gun);
        skins.AddPart(skin, pieces);
        skins.CurrentIndex = skin;
    }

    /// <summary>Adds pieces of a gun's skin.</summary>
    public void AddSkinPart(int gunid, int skinid, int number, bool invi = false)
    {
        if (Tables.configItem.GetConfigByID(gunid) is not { } gun)
            return;
        SkinsOf(gun).AddPart(skinid, number);
        if (!invi)
            (TextChangeEff.skinpartamount, TextChangeEff.gunid, TextChangeEff.skinid) = (number, gunid, skinid);
        Raise(SkinPartChange);
    }

    /// <param name="gun">The name of its picture.</param>
    public bool HasSkin(string gun, int skin) => userData.gunSkinData.GetValueOrDefault(gun)?.IsEnable(skin) == true;

    /// <summary>The skin that a gun wears; 0 for its own look.</summary>
    public int SkinInUse(string gun) => userData.gunSkinData.GetValueOrDefault(gun)?.CurrentIndex ?? 0;

    /// <summary>The pieces that the player holds of a skin.</summary>
    public int GetCurrentSkinPiece(string gunName, int skinIdx) =>
        userData.gunSkinData.GetValueOrDefault(gunName)?.GetPart(skinIdx) ?? 0;

    /// <summary>A gun that came into the tables after the record was made has no skins there yet.</summary>
    SkinData SkinsOf(ItemConfig gun)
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

    /// <summary>Whether a gun is on sale now. A sale that has run out ends with the question.</summary>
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

    /// <summary>Whether the player's rank allows to buy a gun with cash.</summary>
    public bool IsItemUnlockWithCash(ItemConfig? itemcf) => itemcf != null && userData.level >= itemcf.levelUnlock;

    /// <summary>Every gun with every skin that it can have, none of whose pieces is owned yet.</summary>
    public Dictionary<string, SkinData> InitDefaultGunSkin()
    {
        var skins = new Dictionary<string, SkinData>();
        foreach (var gun in Tables.configItem.GetAllConfig())
        {
            var ofGun = skins[gun.picName] = new SkinData(gun.idItem);
            foreach (int skin in Tables.configItemSkin.GetSkinRecords(gun.picName).Keys)
                ofGun.AddPart(skin, 0);
        }
        return skins;
    }
}
