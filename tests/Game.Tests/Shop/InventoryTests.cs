using QProject;
using Xunit;

namespace Morvane.Game.Tests;

public class InventoryTests : GameTest
{
    const int Owned = 1, NotOwned = 14;

    [Theory]
    [InlineData(new int[0], new[] { 2, 1 })]
    [InlineData(new[] { NotOwned, NotOwned }, new[] { 2, 1 })]
    [InlineData(new[] { Owned, NotOwned }, new[] { Owned, 1 })]
    public void Equipped_guns_that_the_player_does_not_own_are_replaced(int[] slots, int[] repaired)
    {
        Record.equipedItems = slots.Index().ToDictionary(slot => slot.Index, slot => slot.Item);
        Game.FixedWrongEquipWeapon();
        Assert.Equal(repaired, Record.equipedItems.Values);
    }

    /// <summary>A gun's strength against crowds does not help against a single target, but all pellets of a shotgun do.</summary>
    [Theory]
    [InlineData(GunInfos.GUNID.Minigun, 6, true)]
    [InlineData(GunInfos.GUNID.Minigun, 2, false)]
    [InlineData(GunInfos.GUNID.MGL, 4, false)]
    [InlineData(GunInfos.GUNID.XM1014, 26, true)]
    [InlineData(GunInfos.GUNID.AC12, 0, true)]
    public void Before_a_boss_guns_are_rated_by_their_damage_to_a_single_target(GunInfos.GUNID gun, int level, bool isEnough)
    {
        Game.AddMissionToData(110, 1, 0);
        Game.curMissionSelect = Record.dicMission.Keys.Single();
        Game.InventoryUpdate((int)gun, level);
        Record.equipedItems = new() { [0] = (int)gun };
        Assert.Equal(isEnough, BattleEquip.HaveEnoughPowerForBattle(out _));
    }

    /// <summary>The tutorial leaves players with an MP5 at level 2.</summary>
    [Theory]
    [InlineData(5, true)]
    [InlineData(6, true)]
    [InlineData(7, false)]
    public void The_gun_of_the_tutorial_is_strong_enough_until_missions_become_harder(int mission, bool isEnough)
    {
        Game.AddMissionToData(mission, 1, 0);
        Game.curMissionSelect = Record.dicMission.Keys.Single();
        Game.InventoryUpdate((int)GunInfos.GUNID.MP5, 2);
        Assert.Equal(isEnough, BattleEquip.HaveEnoughPowerForBattle(out _));
    }

    [Fact]
    public void A_tutorial_keeps_its_equipment()
    {
        Record.equipedItems = [];
        QTutorialManager.isTutorialPlay = true;
        Game.FixedWrongEquipWeapon();
        Assert.Empty(Record.equipedItems);
    }

    [Theory]
    [InlineData(MissionType.Sniper, BoostItems.NoLimitBullet, BoostItems.DoubleGold)]
    [InlineData(MissionType.Challenge, BoostItems.NoLimitBullet, BoostItems.DoubleGold)]
    [InlineData(MissionType.Trial, BoostItems.DoubleGold)]
    public void Permanent_boosts_are_used_in_modes_without_a_selection(MissionType mode, params BoostItems[] expected)
    {
        foreach (var boost in (ReadOnlySpan<BoostItems>)[BoostItems.NoLimitBullet, BoostItems.DoubleGold, BoostItems.IncreaseDamage50])
            Game.AddBoostItems(boost, 1, invi: true);
        Game.missiontype = mode;
        if (mode == MissionType.Challenge)
            Game.StartChallenge(ConfigManager.instance.configItemSkin.records[0]);
        else
            GunTrainManager.instance.OnPlayClick();
        Assert.Equal(expected, Game.curBoostItemUsed.Index().Where(static boost => boost.Item).Select(static boost => (BoostItems)boost.Index));
    }

    [Fact]
    public void Each_kind_of_mission_has_its_gun()
    {
        const int SniperRifle = (int)GunInfos.GUNID.Sniper_AWM, Crossbow = (int)GunInfos.GUNID.Crossbow_001;
        int ownGun = Record.equipedItems[0];
        Assert.Equal(ownGun, Game.GetCurEquipedGun(0)!.idItem);
        Assert.Null(Game.GetCurEquipedGun(7));

        Game.missiontype = MissionType.Sniper;
        Assert.Equal((SniperRifle, 1), (Game.GetCurEquipedGun(0)!.idItem, Game.GetCurEquipedGun(1)!.level));
        Assert.Equal(40, Record.ammoInventory[SniperRifle]);
        Record.ammoInventory[SniperRifle] = 0;
        Assert.Equal(SniperRifle, Game.GetCurEquipedGun(0)!.idItem);
        Assert.Equal(0, Record.ammoInventory[SniperRifle]);

        Game.missiontype = MissionType.CrossbowEventTrialZombie;
        Assert.Equal(Crossbow, Game.GetCurEquipedGun(0)!.idItem);

        Game.missiontype = MissionType.Trial;
        var trial = ConfigManager.instance.configGunTrainBattle.records[0];
        Record.MissionTrialId = trial.battleInfoID;
        Assert.Equal(trial.suggestGun, Game.GetCurEquipedGun(0)!.idItem);

        Game.missiontype = MissionType.Challenge;
        var challenge = ConfigManager.instance.configChallengeMode.records.First(row => !Game.CheckHaveGun(row.gunid));
        Game.curChallengeSelect = challenge.ID;
        Assert.Null(Game.GetCurEquipedGun(0));
        Game.UnlockGunByEvent(challenge.gunid, 0);
        Assert.Equal(challenge.gunid, Game.GetCurEquipedGun(0)!.idItem);
    }

    [Theory]
    [InlineData(5, 100, 30, 75)]
    [InlineData(5, 10, 15, 0)]
    [InlineData(30, 0, 30, 0)]
    public void A_magazine_is_filled_from_the_reserve(int inMagazine, int reserve, int filled, int remainingReserve)
    {
        Record.ammoInventory[Owned] = reserve;
        Assert.Equal(filled, Game.ReloadAmmo(inMagazine, 30, Owned));
        Assert.Equal(remainingReserve, Record.ammoInventory[Owned]);
        Assert.Equal(0, Game.ReloadAmmo(inMagazine, 30, NotOwned));
        Assert.False(Record.ammoInventory.ContainsKey(NotOwned));
    }

    [Fact]
    public void Bullets_are_bought_by_the_magazine_or_not_at_all()
    {
        var gun = Game.GetOwnedGunConfigById(Owned)!;
        Record.gameMoney = Record.payMoney = gun.ammoPrice;
        int previous = Game.GetCurBulletGun(Owned);
        Assert.True(Game.CheckCanBuySomeBullet(Owned));
        Game.BuySomeBullet(Owned);
        Assert.Equal(previous + gun.clipSize, Game.GetCurBulletGun(Owned));
        Assert.Equal(gun.ammoPrice, Record.gameMoney + Record.payMoney);

        Record.gameMoney = Record.payMoney = 0;
        Game.BuySomeBullet(Owned);
        Assert.Equal(previous + gun.clipSize, Game.GetCurBulletGun(Owned));
        Assert.False(QMessageBox.instance.isMessageBoxShowing);     // no dialog during a battle

        (Game.gameCurState, Game.missiontype) = (GameState.GAME_STATE_ACTION_PHRASE, MissionType.CrossbowEventTrialTarget);
        Game.BuySomeBullet(18);
        Assert.True(Game.GetCurBulletGun(18) > 0);
    }

    [Fact]
    public void A_new_gun_has_ten_magazines_and_ends_its_sale()
    {
        Game.idGunSale = NotOwned;
        Record.timeSaleEnd = QUtil.GetNumberOfSecondsFromMilestone() + 10;
        Assert.True(Game.IsGunSale(NotOwned));
        var gun = ConfigManager.instance.configItem.GetConfigByID(NotOwned)!;
        var skin = ConfigManager.instance.configItemSkin.GetSkinRecords(gun.picName).Values.First();

        Game.UnlockGunByEvent(NotOwned, skin.index);

        Assert.Equal((0, 1), (Record.inventory[NotOwned], Record.unlockinventory[NotOwned]));
        Assert.Equal(10 * gun.maxCLIP, Record.ammoInventory[NotOwned]);
        var skins = Record.gunSkinData[gun.picName];
        Assert.Equal((skin.index, true), (skins.CurrentIndex, skins.IsEnable(skin.index)));
        Assert.Equal(0, Game.idGunSale);
    }

    [Fact]
    public void An_expired_sale_ends_when_it_is_queried()
    {
        Game.idGunSale = NotOwned;
        Record.timeSaleEnd = QUtil.GetNumberOfSecondsFromMilestone() - 1;
        Assert.False(Game.IsGunSale(NotOwned));
        Assert.Equal(0, Game.idGunSale);
    }
}
