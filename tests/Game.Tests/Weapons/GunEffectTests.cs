using System.Numerics;
using Morvane.Engine;
using Morvane.Range;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Weapons;

/// <summary>Tests the effects of skins, boosts, overheating, multiple kills and abilities.</summary>
public class GunEffectTests : GameTest
{
    const int MP5 = (int)GunInfos.GUNID.MP5;

    WeaponSkinRecord EquipSkin()
    {
        Record.gunSkinData[GunInfos.MP5] = new SkinData(MP5) { CurrentIndex = 1 };
        return ConfigManager.instance.configItemSkin.records.First(skin => skin.picName == GunInfos.MP5 && skin.index == 1);
    }

    [Fact]
    public void Skin_and_boost_bonuses_are_added_before_they_are_applied()
    {
        var skin = EquipSkin();
        (skin.fireRateBonus, skin.damageBonus, skin.buffStarLevel, skin.accuracyRateBonus, skin.criticalRateBonus) = (0.2f, 0.25f, 0, 0.15f, 0.1f);
        foreach (var boost in (BoostItems[])[BoostItems.IncreaseFireSpeed30, BoostItems.IncreaseDamage50, BoostItems.DoubleFatalRate])
            Game.curBoostItemUsed[(int)boost] = true;
        var gun = new UpgradeWeaponRecord { idItem = MP5, fireRate = 100, damage = 40, radius = 10, fatalPercent = 20 };
        Assert.Equal((66, 70, 8, 2 * 22), ((int)gun.fire_Rate, gun.damage_, (int)gun.radius_, gun.riticalRate));
    }

    [Theory]
    [InlineData(-5, 0, 100)]
    [InlineData(0, 0, 100)]
    [InlineData(1, 1, 70)]
    [InlineData(50, 1, 70)]
    [InlineData(100, 2, 40)]
    [InlineData(101, 3, 10)]
    public void The_damage_of_a_hot_gun_follows_its_table(float heat, int level, int damage)
    {
        ConfigManager.instance.configUpgradeItem.GetConfigByIdLevel(MP5, QUtil.GetLevelItem(MP5))!.DamageDesOH = "0:100;50:70;100:40";
        Assert.Equal((OverHeatUIControl.LevelOverHeat)level, Game.GetOverHeatLevel(MP5, out int percent, heat));
        Assert.Equal(damage, percent);
    }

    [Fact]
    public void A_gun_that_starts_a_battle_hot_does_less_damage()
    {
        Game.IncreaseOverheat(new Dictionary<int, int> { [MP5] = 100_000 });
        var gun = new FiringRange(Vector3.Zero, 0, MP5).Gun;
        RunFor(FrameSeconds);
        gun.Init(DataPlayerDefault.Default_SlotEqui1, first: false);        // the screen has read the gun's heat by now
        gun.fatalPercent = -1;
        Game.GetOverHeatLevel(MP5, out int percentLeft);
        Assert.InRange(percentLeft, 1, 90);
        Assert.Equal(gun.gunConfig!.damage * percentLeft / 100, gun.GetDamage(out _));
    }

    [Theory]
    [InlineData(1, 10, false, 0)]
    [InlineData(3, 10, false, 60)]
    [InlineData(6, 10, false, 300)]
    [InlineData(3, 10, true, 120)]
    [InlineData(13, 518, true, 67_340)]
    public void Multiple_kills_pay_a_bonus(int kills, int headshotPay, bool isDoubled, int paid)
    {
        var range = new FiringRange(Vector3.Zero, 0, MP5);
        Gameplay.instance.totalReward = [];
        Record.newUserVersion = 0;                                  // a headshot pays 10
        EquipSkin().headshotCashBonus = headshotPay - 10;
        Game.curBoostItemUsed[(int)BoostItems.DoubleGold] = isDoubled;
        range.Screen.CheckMultiKill(kills);
        Assert.Equal(paid, Gameplay.instance.totalReward.Sum(reward => reward.number));
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 2)]
    public void The_cash_boost_also_doubles_headshots_and_gifts(bool isUsed, int factor)
    {
        var range = new FiringRange(Vector3.Zero, 0, MP5);
        Gameplay.instance.totalReward = [];
        Game.curBoostItemUsed[(int)BoostItems.DoubleGold] = isUsed;
        range.AddTarget(Vector3.Zero).SubHeadHP(1, false);
        new SceneObject("Gifts").AddComponent<Gift>().GetGift(new ConfigGiftRewardRecord { typeGiftReward = eTypeGiftReward.GameMoney, value = 50 }, default);
        Assert.Equal(factor * (Game.headShotPlusGold + 50), Gameplay.instance.totalReward.Sum(reward => reward.number));
    }

    [Fact]
    public void Fire_hits_within_its_radius_and_keeps_burning()
    {
        var range = new FiringRange(new Vector3(0, 1.7f, -20), 0, MP5);
        var fire = Game.GetTotalFireSkill();
        Dummy[] near = [range.AddTarget(Vector3.Zero), range.AddTarget(new Vector3(fire.areaOfEffect - 0.1f, 0, 0))];
        var far = range.AddTarget(new Vector3(0, 0, fire.areaOfEffect + 0.1f));
        RunFor(0.5f);
        range.Player.UseFireSpAb(Vector3.Zero);
        Assert.All(near, dummy => Assert.Equal(fire.totalDam, dummy.totalHP - dummy.curTotalHP));
        RunFor(fire.timeAlive + 3);
        Assert.All(near, dummy => Assert.Equal(fire.totalDam + fire.timeAlive * fire.damPerSecond, dummy.totalHP - dummy.curTotalHP));
        Assert.Equal(far.totalHP, far.curTotalHP);
    }

    [Fact]
    public void Fire_does_the_damage_of_the_tanks_in_late_battles()
    {
        var range = new FiringRange(new Vector3(0, 1.7f, -20), 0, MP5);
        var dummy = range.AddTarget(Vector3.Zero);
        RunFor(0.5f);
        range.Player.spAbFireEnvir!.fireSpABConfig!.totalDam = 5000;
        range.Player.UseFireSpAb(Vector3.Zero);
        Assert.Equal(5000, dummy.totalHP - dummy.curTotalHP);
    }

    [Fact]
    public void Ice_freezes_its_targets_for_its_duration_and_lightning_hits_the_nearest()
    {
        var range = new FiringRange(new Vector3(0, 1.7f, 0), 0, MP5);
        var (ice, lightning) = (Game.GetTotalIceSkill(), Game.GetTotalLightningSkill());
        Dummy[] row = [.. Enumerable.Range(0, lightning.numChain + 2).Select(i => range.AddTarget(new Vector3(0, 0, 2 + i * 0.2f)))];
        RunFor(0.5f);
        range.Player.UseNovaSpAb(Vector3.Zero);
        Assert.All(row, dummy => Assert.True(dummy.beingFrozen));
        RunFor(ice.timeAlive + 1.5f);
        Assert.All(row, dummy => Assert.False(dummy.beingFrozen));

        int[] before = [.. row.Select(dummy => dummy.curTotalHP)];
        range.Player.UseLightningSpAb();
        RunFor(1.2f);
        Assert.Equal(Enumerable.Range(0, lightning.numChain), Enumerable.Range(0, row.Length).Where(i => row[i].curTotalHP < before[i]));
    }

    [Fact]
    public void A_skin_prolongs_ice_and_freezing_shots_never_shorten_it()
    {
        var range = new FiringRange(new Vector3(0, 1.7f, 0), 0, MP5);
        var dummy = range.AddTarget(new Vector3(0, 0, 5));
        float seconds = Game.GetTotalIceSkill().timeAlive;
        EquipSkin().freezeTime = 1;
        RunFor(0.5f);
        var freezingShot = new HitInfo { Part = ZombiePart.BodyUpper, Damage = 1, Freezes = true };
        range.Player.UseNovaSpAb(Vector3.Zero);
        dummy.BeHit(freezingShot);
        RunFor(seconds + 0.5f);
        Assert.True(dummy.beingFrozen);
        RunFor(2);
        Assert.False(dummy.beingFrozen);

        dummy.BeHit(freezingShot);
        RunFor(0.5f);
        dummy.BeHit(freezingShot);                      // it lasts as long as the first
        RunFor(0.9f);
        Assert.True(dummy.beingFrozen);
    }
}
