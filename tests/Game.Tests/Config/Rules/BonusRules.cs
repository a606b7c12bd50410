using QProject;
using Xunit;

namespace Morvane.Game.Tests.Config.Rules;

/// <summary>
/// Checks that the bonuses of skins and gloves have an effect with every gun that they belong to, at each of its levels.
/// </summary>
public class BonusRules : TableRules
{
    /// <summary>Milliseconds between two shots after which the spread is back at its minimum.</summary>
    const int AimCloses = 150;

    static UserData Record => QSystem.instance.userData;

    public BonusRules() => QSystem.instance.InitDataPlayerDefault();

    [Fact]
    public void No_bonus_is_lost_in_rounding() => Sound(
        from gun in Tables.configItem
        let skins = Tables.configItemSkin.Where(skin => skin.picName == gun.picName && skin.index > 0)
        from worn in skins.Concat<SkinRecord>(Tables.configHandSkin.Where(gloves => gloves.handID > 0))
        from row in Tables.configUpgradeItem.Where(row => row.idItem == gun.idItem)
        from fault in Unfelt(gun, row, worn)
        group row.level by $"{gun.picName}: {fault} of {QUtil.GetString(worn.nameID)}" into faults
        select $"{faults.Key} changes nothing at level {string.Join(", ", faults)}: try other figures in tables/battle/arms.tsv");

    static List<string> Unfelt(ItemConfig gun, UpgradeWeaponRecord row, SkinRecord worn)
    {
        var bare = Figures(gun, row);
        if (worn is HandSkinRecord gloves)
            Record.curHandSkin = gloves.handID;
        else
            Record.gunSkinData[gun.picName] = new SkinData(gun.idItem) { CurrentIndex = worn.index };
        var dressed = Figures(gun, row);
        Record.curHandSkin = 0;
        Record.gunSkinData.Remove(gun.picName);

        (float Promised, string Name)[] bonuses =
        [
            (worn.damageBonus, "damage"), (worn.criticalRateBonus, "critical hits"), (worn.fireRateBonus, "fire rate"), (worn.accuracyRateBonus, "accuracy"),
            (worn.clipSizeExt, "magazine"), (worn.penetrateBonus, "piercing"), (worn.headShotRate, "head shots"), (worn.iceBulletRate, "freezing shots"),
            (worn.freezeTime, "ice"), (worn.headshotCashBonus, "cash"),
        ];
        return [.. bonuses.Where((bonus, i) => bonus.Promised > 0 && dressed[i] <= bare[i]).Select(bonus => bonus.Name)];
    }

    /// <summary>
    /// Returns the stats as a battle uses them, where more is better. A shot waits for
    /// the next frame, at 60 frames per second.
    /// </summary>
    static int[] Figures(ItemConfig gun, UpgradeWeaponRecord row) =>
    [
        row.damage_, row.riticalRate, -(int)Math.Ceiling(row.fire_Rate * 0.06), row.fireRate < AimCloses ? -(int)row.radius_ : 0,
        row.clipSize, row.penetrateLimit_, (int)(row.damage * HeadShots(gun) / 100), (int)MathF.Round(100 * row.iceBulletRate_),
        GunSkinManager.instance.GetFreezeTime(gun.idItem), GunSkinManager.instance.GetHeadShotCashBonus(gun.idItem),
    ];

    static float HeadShots(ItemConfig gun) =>
        (Tables.configItemSkin.GetSkinInUse(gun.picName)?.headShotRate ?? 0) + Tables.configHandSkin.GetHeadshotRateBonus(Record.curHandSkin);
}
