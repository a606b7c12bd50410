using System.Numerics;
using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Battle;

/// <summary>Tests battles that continue after their last wave: the endless mode, and the servants that the troll calls.</summary>
public class BlockTests() : BattleRun(MissionType.Endless, 120)
{
    [Fact]
    public void The_endless_mode_continues_with_tougher_waves()
    {
        Begin();
        int first = Field.numberWaveBattle;
        float toughness = Field.CurrEndlessBiasHealth;
        for (float passed = 0; Field.numberWaveBattle == first; passed++)
        {
            Assert.True(passed < 600, "the next block does not come");
            Pass(1);
            ClearField();
        }
        Assert.Equal(first + 5, Field.numberWaveBattle);
        Assert.True(Field.CurrEndlessBiasHealth > toughness);
        Assert.False(Field.showwingame);
        Field.CurrEndlessBiasHealth = 500;          // a typical factor of late waves
        Pass(20);
        Assert.NotEmpty(Extra.OnField);
        int life = (int)(ConfigManager.instance.configZombie.GetZombieRecord(1000)!.totalHP * Field.CurrEndlessBiasHealth);
        Assert.True(Game.player!.spAbFireEnvir!.fireSpABConfig!.totalDam > life, "tanks and grenades do not keep up with the dead");
    }

    [Fact]
    public void Developers_can_end_one_wave_or_the_whole_block()
    {
        Begin();
        Pass(15);
        Assert.Equal(0, Field.currWaveBattle);
        Field.CheatEndCurrentWaveEndless();
        Pass(6);
        Assert.Equal(1, Field.currWaveBattle);
        Pass(15);
        int last = Field.numberWaveBattle;
        Field.CheatNextRewardEndless();
        Pass(6);
        Assert.Equal(last, Field.currWaveBattle);
    }

    [Fact]
    public void Servants_never_share_a_pooled_zombie()
    {
        BeginWith(Row(1, 4));
        for (int call = 0; call < 3; call++)
        {
            Pass(15);
            ClearField();
            Field.SpawnZombieServant();
            var bodies = Field.gamePlayWaves[0].zombieList.ConvertAll(static servant => servant.zombieBase);
            Assert.Equal(4, bodies.Distinct().Count());
        }
    }
}

public class BoardTests : BattleRun
{
    [Fact]
    public void A_target_falls_at_its_last_hit_and_the_last_target_wins()
    {
        var boards = new List<TargetObject>();
        foreach (int hits in (int[])[1, 3])
        {
            var board = new SceneObject("Board").AddComponent<TargetObject>();
            board.SetUp(new ConfigCrossbowMissionRecord { ObjectId = 1, HP = hits, Duration = 60, Scale = 1 });
            boards.Add(board);
        }
        Begin();
        Game.missiontype = MissionType.CrossbowEventTrialTarget;
        Field.targetObjects = boards;
        Pass(0.1f);
        Assert.All(boards, static board => Assert.Equal(TargetObject.ObjectState.Active, board.status));
        boards[0].Behit(Vector3.Zero);
        for (int hit = 0; hit < 3; hit++)
        {
            Assert.False(Field.showwingame);
            Assert.Equal(TargetObject.ObjectState.Active, boards[1].status);
            boards[1].Behit(Vector3.Zero);
        }
        Assert.Equal((true, 2), (Field.showwingame, TargetObject.GetNumofObjectDestroyed(1)));
    }

    [Fact]
    public void Hitting_no_target_does_not_win()
    {
        var board = new SceneObject("Board").AddComponent<TargetObject>();
        board.SetUp(new ConfigCrossbowMissionRecord { ObjectId = 1, HP = 1, Duration = 60, Scale = 1 });
        Begin();
        Game.missiontype = MissionType.CrossbowEventTrialTarget;
        Field.targetObjects = [board];
        Pass(0.1f);
        Field.DisableAllObject();
        Assert.Equal((false, true, false), (Field.showwingame, Field.showlosegame, Game.IsWin));
    }

    [Theory]
    [InlineData(0.05f, TargetObject.ColorIndex.Yellow)]
    [InlineData(0.1f, TargetObject.ColorIndex.Red)]
    [InlineData(0.35f, TargetObject.ColorIndex.White)]
    public void A_ring_ends_where_the_next_begins(float distance, TargetObject.ColorIndex ring)
    {
        var board = new SceneObject("Bull's eye").AddComponent<TargetObject>();
        board.marks = [0.1f, 0.2f, 0.3f];
        board.Transform.Position = new Vector3(1, 2, 3);
        Assert.Equal(ring, board.RingAt(new Vector3(1, 2 - distance, 3.1f)));
    }
}
