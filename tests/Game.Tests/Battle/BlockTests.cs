using System.Numerics;
using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Battle;

/// <summary>Tests battles that continue after their last wave: the endless mode, and the servants that the troll calls.</summary>
public class BlockTests() : BattleTest(MissionType.Endless, 120)
{
    [Fact]
    public void The_endless_mode_continues_with_tougher_waves()
    {
        StartBattle();
        int initialWaves = Battle.numberWaveBattle;
        float healthFactor = Battle.CurrEndlessBiasHealth;
        for (float seconds = 0; Battle.numberWaveBattle == initialWaves; seconds++)
        {
            Assert.True(seconds < 600, "the next five waves do not start");
            RunFor(1);
            ClearBattle();
        }
        Assert.Equal(initialWaves + 5, Battle.numberWaveBattle);
        Assert.True(Battle.CurrEndlessBiasHealth > healthFactor);
        Assert.False(Battle.showwingame);
        Battle.CurrEndlessBiasHealth = 500;          // a typical factor of late waves
        RunFor(20);
        Assert.NotEmpty(TestZombie.Spawned);
        int maxHealth = (int)(ConfigManager.instance.configZombie.GetZombieRecord(1000)!.totalHP * Battle.CurrEndlessBiasHealth);
        Assert.True(Game.player!.spAbFireEnvir!.fireSpABConfig!.totalDam > maxHealth, "tanks and grenades do too little damage to kill zombies of late waves");
    }

    [Fact]
    public void Developers_can_end_one_wave_or_the_whole_block()
    {
        StartBattle();
        RunFor(15);
        Assert.Equal(0, Battle.currWaveBattle);
        Battle.CheatEndCurrentWaveEndless();
        RunFor(6);
        Assert.Equal(1, Battle.currWaveBattle);
        RunFor(15);
        int waveCount = Battle.numberWaveBattle;
        Battle.CheatNextRewardEndless();
        RunFor(6);
        Assert.Equal(waveCount, Battle.currWaveBattle);
    }

    [Fact]
    public void Servants_never_share_a_pooled_zombie()
    {
        StartWithWaves(Row(1, 4));
        for (int call = 0; call < 3; call++)
        {
            RunFor(15);
            ClearBattle();
            Battle.SpawnZombieServant();
            var zombies = Battle.gamePlayWaves[0].zombieList.ConvertAll(static servant => servant.zombieBase);
            Assert.Equal(4, zombies.Distinct().Count());
        }
    }
}

public class TargetTests : BattleTest
{
    [Fact]
    public void A_target_falls_at_its_last_hit_and_the_last_target_wins()
    {
        var targets = new List<TargetObject>();
        foreach (int hits in (int[])[1, 3])
        {
            var target = new SceneObject("Board").AddComponent<TargetObject>();
            target.SetUp(new ConfigCrossbowMissionRecord { ObjectId = 1, HP = hits, Duration = 60, Scale = 1 });
            targets.Add(target);
        }
        StartBattle();
        Game.missiontype = MissionType.CrossbowEventTrialTarget;
        Battle.targetObjects = targets;
        RunFor(0.1f);
        Assert.All(targets, static target => Assert.Equal(TargetObject.ObjectState.Active, target.status));
        targets[0].Behit(Vector3.Zero);
        for (int hit = 0; hit < 3; hit++)
        {
            Assert.False(Battle.showwingame);
            Assert.Equal(TargetObject.ObjectState.Active, targets[1].status);
            targets[1].Behit(Vector3.Zero);
        }
        Assert.Equal((true, 2), (Battle.showwingame, TargetObject.GetNumofObjectDestroyed(1)));
    }

    [Fact]
    public void Hitting_no_target_does_not_win()
    {
        var target = new SceneObject("Board").AddComponent<TargetObject>();
        target.SetUp(new ConfigCrossbowMissionRecord { ObjectId = 1, HP = 1, Duration = 60, Scale = 1 });
        StartBattle();
        Game.missiontype = MissionType.CrossbowEventTrialTarget;
        Battle.targetObjects = [target];
        RunFor(0.1f);
        Battle.DisableAllObject();
        Assert.Equal((false, true, false), (Battle.showwingame, Battle.showlosegame, Game.IsWin));
    }

    [Theory]
    [InlineData(0.05f, TargetObject.ColorIndex.Yellow)]
    [InlineData(0.1f, TargetObject.ColorIndex.Red)]
    [InlineData(0.35f, TargetObject.ColorIndex.White)]
    public void A_ring_ends_where_the_next_begins(float distance, TargetObject.ColorIndex ring)
    {
        var target = new SceneObject("Bull's eye").AddComponent<TargetObject>();
        target.marks = [0.1f, 0.2f, 0.3f];
        target.Transform.Position = new Vector3(1, 2, 3);
        Assert.Equal(ring, target.GetRing(new Vector3(1, 2 - distance, 3.1f)));
    }
}
