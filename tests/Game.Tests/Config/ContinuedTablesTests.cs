using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Config;

/// <summary>Tests tables that continue after their last row.</summary>
public class ContinuedTablesTests : IsolatedTest
{
    readonly QSystem system;

    public ContinuedTablesTests() => system = new SceneObject("System").AddComponent<QSystem>();

    static ConfigManager Tables => ConfigManager.instance;

    [Fact]
    public void Battles_past_the_campaign_follow_a_pattern_and_stay_the_same()
    {
        int last = Tables.configBattle.Count(battle => battle.battleInfoID > 0);
        var generated = Tables.configBattle.GetConfigByID(last + 3)!;
        Assert.Same(generated, Tables.configBattle.GetConfigByID(last + 3));
        var pattern = Assert.Single(Tables.configBattle, battle => battle.battleInfoID < 0
            && (battle.gamemoney + 3000, battle.desID, battle.missionID) == (generated.gamemoney, generated.desID, generated.missionID)
            && (battle.idPosition, battle.suggestGun) == (generated.idPosition, generated.suggestGun));
        Assert.Equal((last + 3, pattern.biasHealthZombie + 3), (generated.battleInfoID, generated.biasHealthZombie));
        // The recommended gun level rises with the health of the zombies.
        Assert.Equal(Tables.configBattle.GetConfigByID(last + 1)!.suggestGunLevel + 42, Tables.configBattle.GetConfigByID(last + 211)!.suggestGunLevel);
        // The reward is capped.
        Assert.Equal(300000, system.moneyGameRewardLimit);
        Assert.Equal(300000, Tables.configBattle.GetConfigByID(5000)!.gamemoney);
    }

    [Fact]
    public void A_missing_battle_falls_back_to_the_first_and_trials_are_never_generated()
    {
        Assert.Equal(1, Tables.configBattle.GetConfigByID(0)!.battleInfoID);
        Assert.Null(Tables.configGunTrainBattle.GetConfigByID(0));
        Assert.Null(Tables.configGunTrainBattle.GetConfigByID(999));
    }

    [Fact]
    public void Random_battles_avoid_occupied_positions()
    {
        int battle = Tables.configBattle.GetRandomIDEasy(99, out int positionId, []);
        Assert.Equal(positionId, Tables.configBattle.GetConfigByID(battle)!.idPosition);
        var all = Tables.configPosition.Select(position => (int)position.idPosition).ToList();
        Assert.Equal(0, Tables.configBattle.GetRandomIDEasy(99, out positionId, all));
        Assert.Equal(0, positionId);
        Assert.StartsWith("Thieu config : level 99 difficult 1", Assert.Single(Log.Errors));
    }

    [Fact]
    public void Gun_levels_continue_without_limit()
    {
        var guns = Tables.configUpgradeItem;
        int last = guns.GetMaxLevelByIdConfig(10);
        var (top, step) = (guns.GetConfigByIdLevel(10, last)!, Tables.configUpgradeWeaponLoopInfi.GetConfigByID(10)!);
        var generated = guns.GetConfigByIdLevel(10, last + 2)!;
        Assert.Same(generated, guns.GetConfigByIdLevel(10, last + 2));
        Assert.Equal((top.price + 2 * step.price, top.damage + 2 * step.damage, top.maxClip),
            (generated.price, generated.damage, generated.maxClip));
        Assert.Equal(int.MaxValue, guns.GetConfigByIdLevel(10, last + int.MaxValue / step.price + 1)!.price);
        Assert.Null(guns.GetConfigByIdLevel(0, 1));
        Assert.Null(guns.GetConfigByIdLevel(6, 1));
    }

    [Theory]
    [InlineData(21, 40)]
    [InlineData(23, 40)]
    [InlineData(24, 45)]
    [InlineData(33, 45)]
    [InlineData(34, 50)]
    public void The_lock_of_a_gun_level_rises_in_steps(int level, int rank)
    {
        var guns = new ConfigUpgradeWeapon();
        guns.LoadFromString("header\n" + Row(10, 20, 40));
        var step = Tables.configUpgradeWeaponLoopInfi.GetConfigByID(10)!;
        (step.param1, step.param2, step.param3, step.param4) = (5, 10, 1, 3);
        Assert.Equal(rank, guns.GetConfigByIdLevel(10, level)!.lockUpByRank);

        static string Row(int gun, int level, int rank) =>
            $"{gun}\t{level}\t{rank}{new string('\t', 26)}FiveUp{new string('\t', 16)}";
    }

    [Fact]
    public void Armour_and_ranks_continue_from_their_last_row()
    {
        var armour = new ConfigUpgradeArmor();
        armour.LoadFromString("header\n0\t0\t10\t0\t0\t500\n1\t0\t100\t80\t0\t1000\n2\t0\t150\t75\t1\t2000\n");
        Assert.Equal([1, 2], armour.Select(level => level.level));
        var generated = armour.GetConfig(5)!;
        Assert.Equal((5, 180, 75, 3500), (generated.level, generated.valueArmor, generated.percentReduce, generated.price));
        Assert.Same(generated, armour.GetConfig(5));

        var ranks = new ConfigQuestMission();
        ranks.LoadFromString("header\n0\t2\t500\n1\t5\t800\n2\t250\t9000\n");
        var rank = ranks.GetMissionRecord(5)!;
        Assert.Equal((5, (byte)0, 10500), (rank.missionId, rank.numberOfSkull, rank.totalReward));
        Assert.Equal(int.MaxValue, ranks.GetMissionRecord(5_000_000)!.totalReward);
    }

    [Fact]
    public void Endless_waves_repeat_with_new_numbers()
    {
        var first = Tables.configEndlessMission.GetConfigEndlessMission(1, 5, out int mission);
        Assert.All(first, row => Assert.Equal(mission, row.Mission));
        Assert.Equal((1, 5), (first[0].Wave, first[^1].Wave));
        var late = Tables.configEndlessMission.GetConfigEndlessMission(296, 300, out mission);
        Assert.Equal((296, 300), (late[0].Wave, late[^1].Wave));
        var template = Tables.configEndlessMission.GetConfigByMission(mission)!;
        Assert.Contains(template[0].Wave, new[] { 31, 36, 41 });

        var empty = new ConfigMission();
        empty.LoadFromString("header\n");
        Assert.Empty(empty.GetConfigEndlessMission(1, 5, out _));
    }
}
