using System.Globalization;

namespace QProject;

// What is in a pack, and whether the player has all of it.
public sealed partial class QSystem
{
    /// <summary>Returns the id of a gun by its picture name; -1 if there is no such gun.</summary>
    public int GetGunID(string sitem) => RecommendPackMng.GetGunID(sitem);

    /// <summary>Returns the number after the last underscore in a skin's picture name; -1 if it is not a skin of a gun.</summary>
    public int GetSkinIndex(string sitem, string icon) =>
        GetGunID(sitem) >= 0
        && int.TryParse(icon[(icon.LastIndexOf('_') + 1)..], NumberStyles.Integer, CultureInfo.InvariantCulture, out int index)
            ? index
            : -1;

    public bool IsOwnGlove(string glovename) =>
        Tables.configHandSkin.records.Find(glove => glove.picName == glovename) is { } glove
        && userData.listHandSkin?.Contains(glove.handID) == true;

    /// <summary>Returns the boost for a name in the tables of packs.</summary>
    public static BoostItems ParseBoost(string name) => name switch
    {
        "NOLIMITBULLET" => BoostItems.NoLimitBullet,
        "NEVERRELOAD" => BoostItems.NeverReload,
        "50DAMAGE" => BoostItems.IncreaseDamage50,
        "30FIRERATE" => BoostItems.IncreaseFireSpeed30,
        "DOUBLECASH" => BoostItems.DoubleGold,
        "DOUBLEXP" => BoostItems.DoubleXP,
        "DOUBLECRIT" => BoostItems.DoubleFatalRate,
        "NEVERREPAIR" => BoostItems.NeverRepair,
        _ => BoostItems.None,
    };

    /// <summary>Returns the text that packs show for a boost instead of an amount; null if they show the amount.</summary>
    public static string? GetUnlimitedText(string name) => name switch
    {
        "NOLIMITBULLET" => QUtil.GetString(TextId.InfiniteBullets),
        "NEVERRELOAD" => QUtil.GetString(TextId.NoReload),
        _ => null,
    };

    public PromoPack GetPromoPackItemsByPackID(int packID, int type)
    {
        var pack = new PromoPack();
        var kind = (RecommendPackMng.TYPE)type;
        foreach (var item in RecommendPackMng.GetConfigRecommendSet(kind)?.Items.GetListItemByPackID(packID) ?? [])
            Add(pack, item, kind == RecommendPackMng.TYPE.PIGGYBANK ? userData.piggyBank_CurGoldAmount : item.amount);
        return pack;
    }

    void Add(PromoPack pack, RecommendPackItemRecord item, int amount)
    {
        switch (item.type)
        {
            case "GUN" when GetGunID(item.item) is >= 0 and var gun: pack.listGunID.Add(gun); break;
            case "SKIN" when GetSkinIndex(item.item, item.icon) is >= 0 and var skin: AddSkin(pack.listSkin, item.item, skin); break;
            case "SKIN_ONLY" when GetSkinIndex(item.item, item.icon) is >= 0 and var skin: AddSkin(pack.listSkinOnly, item.item, skin); break;
            case "EQUIPMENT" when item.item != "": pack.listGloves.Add(item.item); break;
            case "SKIN_PIECE" when item.icon != "" && amount > 0: pack.dicGunPieces[item.icon] = amount; break;
            case "GOLD": pack.goldAmount = amount; break;
            case "CASH": pack.cashAmount = amount; break;
            case "GRENADE": pack.grenadeAmount = amount; break;
            case "AIDKID": pack.aidKidAmount = amount; break;
            case "BOOST": pack.listBoost.Add(new((int)ParseBoost(item.item), amount)); break;
        }
    }

    static void AddSkin(Dictionary<string, List<int>> skins, string gun, int skin)
    {
        if (!skins.TryGetValue(gun, out var gunSkins))
            skins[gun] = gunSkins = [];
        gunSkins.Add(skin);
    }

    /// <summary>
    /// Whether the player already has every gun, skin, glove and boost of a pack, and at least one of them is
    /// permanent. Money, supplies and skins that are sold without their gun do not count.
    /// </summary>
    public bool canSkipPromoPack(RecommendPackRecord rec, ConfigRecommendPackItem configRecommendPackItem)
    {
        bool hasPermanentItem = false;
        foreach (var item in configRecommendPackItem.GetListItemByPackID(rec.index))
        {
            var boost = item.type == "BOOST" ? ParseBoost(item.item) : BoostItems.None;
            bool? isOwned = item.type switch
            {
                "GUN" => GetGunID(item.item) is >= 0 and var gun && CheckHaveGun(gun),
                "SKIN" => GetSkinIndex(item.item, item.icon) is >= 0 and var skin && HasSkin(item.item, skin),
                "EQUIPMENT" => IsOwnGlove(item.icon),
                "BOOST" => GetRemainBoostItemValue(boost) > 0 && GetTimeOfTrialBoost(boost) <= 0,
                _ => null,
            };
            if (isOwned == false)
                return false;
            hasPermanentItem |= isOwned == true && (item.type != "BOOST" || boost.IsLendable());
        }
        return hasPermanentItem;
    }
}
