using QProject;
using Xunit;

namespace Morvane.Game.Tests;

public class MissionTests : GameTest
{
    static BattleConfig FindBattle(Func<BattleConfig, bool> condition) => ConfigManager.instance.configBattle.records.First(condition);

    [Fact]
    public void A_mission_is_at_the_position_of_its_battle()
    {
        var battle = FindBattle(battle => battle.battleInfoID > 1);
        Game.AddMissionToData(0, 3, 5);
        Game.AddMissionToData(battle.battleInfoID, 3, 250);
        var (position, mission) = Assert.Single(Record.dicMission);
        Assert.Equal((int)battle.idPosition, position);
        Assert.Equal((battle.idPosition, 3), (mission.idPosition, mission.iconID));
        Assert.Equal(battle.battleInfoID, Game.GetHighestMissionID());
        Game.RemoveAfterEndMission(position);
        Assert.Equal(255, Record.dicMission[position].iconID);
    }

    [Fact]
    public void A_completed_boss_mission_is_counted()
    {
        var boss = FindBattle(battle => battle.bossID != 0 && battle.battleInfoID > 0);
        Game.AddMissionToData(boss.battleInfoID, 1, 1);
        Record.dataPreviewZombieTemp = "7;";
        Game.RemoveMission(boss.idPosition);
        Assert.Equal((2, "7;"), (Record.curLevelBossMission, Record.dataPreviewZombie));
        Assert.Empty(Record.dicMission);
    }

    [Fact]
    public void Only_campaign_battles_are_found_by_number()
    {
        Assert.Equal(5, Game.GetConfigByID(5, MissionType.Normal)!.battleInfoID);
        Assert.Equal(1, Game.GetConfigByID(5, MissionType.Endless)!.battleInfoID);
        Game.missiontype = MissionType.Sniper;
        Record.CurMissionSniper = 2;
        Assert.Same(ConfigManager.instance.configBattleSniper.GetConfigByID(2), Game.GetConfigByID(5, MissionType.Normal));
    }

    [Fact]
    public void Missions_with_the_same_position_do_not_affect_others()
    {
        var battle = FindBattle(battle => battle.battleInfoID > 1);
        var other = FindBattle(other => other.idPosition != battle.idPosition);
        var mission = new MisssionInfo(battle.battleInfoID, 1, 1);
        Record.dicMission = new() { [200] = mission, [201] = mission, [202] = new MisssionInfo(other.battleInfoID, 1, 1) };
        Game.ReloadConfigMissions();
        Assert.Equal([battle.idPosition, other.idPosition], Record.dicMission.Keys);
    }

    /// <summary>
    /// The tables are unloaded when the player enters the game. Battles past their end are then generated again.
    /// </summary>
    [Fact]
    public void Generated_missions_keep_their_position_in_the_next_session()
    {
        int last = ConfigManager.instance.configBattle.records.Max(battle => battle.battleInfoID);
        for (int i = 1; i <= 8; i++)
            Game.AddMissionToData(last + i, 1, 1);
        Game.EnterGameTrigger();
        Game.CallEnterGameTrigger();
        Assert.All(Record.dicMission, mission => Assert.Equal(mission.Key, mission.Value.Battle!.idPosition));
    }

    [Fact]
    public void Missions_are_read_from_their_short_text()
    {
        var missions = new Dictionary<int, MisssionInfo>();
        Game.FillDataMissionToDic("12:3:7;;99999:1:1;x;40:1:2", missions);
        Assert.Equal([7, 2], missions.Keys);
        Game.FillDataMissionToString(out string text, missions.ToDictionary(entry => $"{entry.Key}", entry => entry.Value));
        Assert.Equal("12:3:7;40:1:2;", text);
    }

    [Theory]
    [InlineData("WW", true)]
    [InlineData("W", false)]
    [InlineData("WL", true)]
    public void Consecutive_wins_or_losses_trigger_an_offer(string results, bool isDue)
    {
        foreach (char result in results)
            Game.UpdateBattleResultForPromoTrigger(1, result == 'W' ? 1 : 0);
        Assert.Equal((isDue, isDue ? 0 : 1), (Game._triggered, Game._winInRow));
    }
}
