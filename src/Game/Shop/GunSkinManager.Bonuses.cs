using System.Globalization;
using System.Text;

namespace QProject;

public sealed partial class GunSkinManager
{
    /// <summary>Stands for the skin in use where a method expects the index of a skin.</summary>
    const int CurrentSkin = -1;

    static ConfigWeaponSkin Skins => Tables.configItemSkin;

    /// <summary>The gloves in use, if they have an effect in this mode; 0 for none.</summary>
    internal static int Glove => Game.Mode.HasGloveBonus ? Record.curHandSkin : 0;

    /// <summary>Returns how many seconds a shot freezes its target, including the bonus of the gloves.</summary>
    public byte GetFreezeTime(int gunID)
    {
        int time = InUse(gunID)?.freezeTime ?? 0;
        return (byte)(Glove > 0 ? time + Tables.configHandSkin.GetFreezeTimeBonus(Glove) : time);
    }

    /// <summary>Returns the additional cash for a headshot, from the skin and the gloves.</summary>
    public int GetHeadShotCashBonus(int gunID)
    {
        int cash = InUse(gunID)?.headshotCashBonus ?? 0;
        return Glove > 0 ? cash + Tables.configHandSkin.GetHeadshotCashBonus(Glove) : cash;
    }

    /// <summary>Returns the number of upgrade levels whose damage the skin in use adds.</summary>
    public int GetBuffStarLevel(int gunID) => InUse(gunID)?.buffStarLevel ?? 0;

    /// <summary>
    /// Returns the text id of a skin's name. For the skin in use (-1) it is the name of the gun instead,
    /// because several guns have skins of the same name.
    /// </summary>
    public int GetNameID(int gunID, int skinIndex) => GetNameTextId(Tables.configItem.GetConfigByID(gunID), skinIndex);

    public int GetNameID(string picName, int skinIndex) =>
        GetNameTextId(Tables.configItem.GetConfigByName(picName), skinIndex);

    /// <summary>Returns the picture name of a gun in a skin; -1 stands for the skin in use.</summary>
    public string GetSpriteName(int gunID, int skinIndex) =>
        GetSprite(Tables.configItem.GetConfigByID(gunID), skinIndex);

    public string GetSpriteName(string picname, int skinIndex) =>
        GetSprite(Tables.configItem.GetConfigByName(picname), skinIndex);

    static int GetNameTextId(ItemConfig? gun, int skinIndex) => (skinIndex == CurrentSkin ? null : FindSkin(gun, skinIndex)?.nameID) ?? gun?.idName ?? 0;

    static string GetSprite(ItemConfig? gun, int skinIndex) => FindSkin(gun, skinIndex) is { } skin
        ? $"{skin.picName}_{skin.index.ToString(CultureInfo.InvariantCulture)}"
        : gun?.picName ?? "";

    /// <summary>Returns the bonuses of a skin, one coloured line each.</summary>
    public string GetSkinDetail(string picname, int skinindex)
    {
        string[] lines = Skins.GetSkinRecord(picname, skinindex)?.detailID?.Split(';', StringSplitOptions.RemoveEmptyEntries) ?? [];
        var text = new StringBuilder();
        for (int i = 0; i < lines.Length; i++)
            if (lines[i].Split(':') is [var colour, var id])
                text.Append($"[{colour}]{QUtil.GetString(SavedText.ParseInt(id))}[-]").Append(i < lines.Length - 1 ? "\n" : "");
        return text.ToString();
    }

    /// <summary>Returns the skins that crates can contain: those of guns that the player owns or has the rank for.</summary>
    public List<WeaponSkinRecord> GetListGunSkinCanRandomInLootBox() => Skins.records.FindAll(skin =>
        Tables.configItem.GetConfigByName(skin.picName) is { } gun
        && (gun.levelUnlock <= Game.level || Game.CheckHaveGun(gun.idItem)));

    public bool CheckGunHaveSkin(int gunid) =>
        Tables.configItem.GetConfigByID(gunid) is { } gun && Skins.GetSkinRecords(gun.picName).Count > 0;

    static WeaponSkinRecord? InUse(int gun) =>
        Tables.configItem.GetConfigByID(gun) is { } item ? Skins.GetSkinInUse(item.picName) : null;

    static WeaponSkinRecord? FindSkin(ItemConfig? gun, int skin)
    {
        if (gun == null || !Record.gunSkinData.TryGetValue(gun.picName, out var skins))
            return null;
        return Skins.GetSkinRecords(gun.picName).GetValueOrDefault(skin == CurrentSkin ? skins.CurrentIndex : skin);
    }
}
