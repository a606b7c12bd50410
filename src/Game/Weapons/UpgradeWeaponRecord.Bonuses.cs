namespace QProject;

// The gun's stats in this player's hands: the values of the row, plus the bonuses of skin, gloves and active boosts.
public sealed partial class UpgradeWeaponRecord
{
    WeaponSkinRecord? Skin => Tables.configItem.GetConfigByID(idItem) is { } gun
        ? Tables.configItemSkin.GetSkinInUse(gun.picName)
        : null;

    static HandSkinRecord? Gloves =>
        GunSkinManager.Glove is > 0 and var glove ? Tables.configHandSkin.GetIDSkinRecords(glove) : null;

    /// <summary>Bullets in a full magazine, with the bonuses of skin and gloves.</summary>
    public ushort clipSize => (ushort)(maxClip + (Skin?.clipSizeExt ?? 0) + (Gloves?.clipSizeExt ?? 0));

    /// <summary>Chance of a critical hit, in percent.</summary>
    public byte riticalRate =>
        (byte)((fatalPercent * Bonus(skin => skin.criticalRateBonus) + fatalPercent) * (Boost(BoostItems.DoubleFatalRate, 1) + 1));

    /// <summary>Milliseconds between two shots.</summary>
    public ushort fire_Rate =>
        (ushort)Math.Max(0, fireRate / (Bonus(skin => skin.fireRateBonus) + Boost(BoostItems.IncreaseFireSpeed30, 0.3f) + 1));

    /// <summary>Radius of the spread at its widest. Bonuses on accuracy reduce it.</summary>
    public float radius_ => MathF.Truncate(Math.Max(0, radius - Bonus(skin => skin.accuracyRateBonus) * radius));

    /// <summary>Radius of the shot itself, in metres. Thick shots hit what they touch.</summary>
    public float radius_Cast => radiusCast;

    /// <summary>
    /// Damage of each hit, with the bonuses of skin, gloves and active boosts. Every pellet of a shotgun does all of it.
    /// </summary>
    public int damage_
    {
        get
        {
            float bonus = GetSkinDamageBonus(Skin) + (Gloves?.damageBonus ?? 0) + Boost(BoostItems.IncreaseDamage50, 0.5f);
            return (int)(bonus * damage + damage);
        }
    }

    public int penetrateLimit_ => penetrateLimit + (Skin?.penetrateBonus ?? 0) + (Gloves?.penetrateBonus ?? 0);

    /// <summary>Chance from 0 to 1 that a shot freezes the zombie.</summary>
    public float iceBulletRate_ => Bonus(skin => skin.iceBulletRate) + iceBulletRate;

    float Bonus(Func<SkinRecord, float> getBonus) => (Skin is { } skin ? getBonus(skin) : 0) + (Gloves is { } gloves ? getBonus(gloves) : 0);

    static float Boost(BoostItems boost, float bonus) => Game.curBoostItemUsed[(int)boost] ? bonus : 0;

    /// <summary>Some skins raise the gun by whole levels above the one that the player owns.</summary>
    float GetSkinDamageBonus(WeaponSkinRecord? skin)
    {
        if (skin == null || skin.buffStarLevel == 0)
            return skin?.damageBonus ?? 0;
        int raisedLevel = QUtil.GetLevelItem(idItem) + skin.buffStarLevel;
        return Tables.configUpgradeItem.GetConfigByIdLevel(idItem, raisedLevel) is { } row && damage != 0
            ? (row.damage - damage) / (float)damage
            : 0;
    }
}
