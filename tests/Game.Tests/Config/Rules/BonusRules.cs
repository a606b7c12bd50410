using QProject;
using Xunit;

namespace Morvane.Game.Tests.Config.Rules;

/// <summary>
/// Checks that the bonuses of skins and gloves have an effect with every gun that they belong to, at each of its levels.
/// </summary>
public class BonusRules : TableRules
{
    /// <summary>Milliseconds between two shots after which the spread is back at its minimum.</summary>
    const int SpreadRecoveryMilliseconds = 150;

    static UserData Record => QSystem.instance.userData;

    public BonusRules() => QSystem.instance.InitDataPlayerDefault();

    [Fact]
    public void No_bonus_is_lost_in_rounding() => AssertNoFaults(
        from gun in Tables.configItem
        let skins = Tables.configItemSkin.Where(skin => skin.picName == gun.picName && skin.index > 0)
        from equippedSkin in skins.Concat<SkinRecord>(Tables.configHandSkin.Where(gloves => gloves.handID > 0))
        from row in Tables.configUpgradeItem.Where(row => row.idItem == gun.idItem)
        from fault in FindIneffectiveBonuses(gun, row, equippedSkin)
        group row.level by $"{gun.picName}: {fault} of {QUtil.GetString(equippedSkin.nameID)}" into faults
        select $"{faults.Key} changes nothing at level {string.Join(", ", faults)}: try other values in tables/battle/arms.tsv");

    static List<string> FindIneffectiveBonuses(ItemConfig gun, UpgradeWeaponRecord row, SkinRecord skin)
    {
        var baseStats = GetStats(gun, row);
        if (skin is HandSkinRecord gloves)
            Record.curHandSkin = gloves.handID;
        else
            Record.gunSkinData[gun.picName] = new SkinData(gun.idItem) { CurrentIndex = skin.index };
        var stats = GetStats(gun, row);
        Record.curHandSkin = 0;
        Record.gunSkinData.Remove(gun.picName);

        (float Value, string Name)[] bonuses =
        [
            (skin.damageBonus, "damage"), (skin.criticalRateBonus, "critical hits"), (skin.fireRateBonus, "fire rate"), (skin.accuracyRateBonus, "accuracy"),
            (skin.clipSizeExt, "magazine"), (skin.penetrateBonus, "piercing"), (skin.headShotRate, "head shots"), (skin.iceBulletRate, "freezing shots"),
            (skin.freezeTime, "ice"), (skin.headshotCashBonus, "cash"),
        ];
        return [.. bonuses.Where((bonus, i) => bonus.Value > 0 && stats[i] <= baseStats[i]).Select(bonus => bonus.Name)];
    }

    /// <summary>
    /// Returns the stats as a battle uses them, in the order of the bonuses above. More is better, so the time between
    /// two shots (in frames, at 60 per second) and the spread are negative.
    /// </summary>
    static int[] GetStats(ItemConfig gun, UpgradeWeaponRecord row) =>
    [
        row.damage_, row.riticalRate, -(int)Math.Ceiling(row.fire_Rate * 0.06), row.fireRate < SpreadRecoveryMilliseconds ? -(int)row.radius_ : 0,
        row.clipSize, row.penetrateLimit_, (int)(row.damage * GetHeadShotBonus(gun) / 100), (int)MathF.Round(100 * row.iceBulletRate_),
        GunSkinManager.instance.GetFreezeTime(gun.idItem), GunSkinManager.instance.GetHeadShotCashBonus(gun.idItem),
    ];

    static float GetHeadShotBonus(ItemConfig gun) =>
        (Tables.configItemSkin.GetSkinInUse(gun.picName)?.headShotRate ?? 0) + Tables.configHandSkin.GetHeadshotRateBonus(Record.curHandSkin);
}
