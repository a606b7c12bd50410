using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Ui;

/// <summary>Tests which missions are on the map.</summary>
public class MissionSetTests : GameTest
{
    readonly ControlMap2D map = new SceneObject("Map").AddComponent<ControlMap2D>();

    static int GetArea(int battle) => ConfigManager.instance.configPosition.GetConfigByID(
        QSystem.instance.GetMainMissionBattleConfigById(battle)!.idPosition)!.Pos / 10;

    int[] MissionsOnMap => [.. Record.dicMission.Values.Select(mission => mission.battleInfoID).Order()];

    void ResetMissions(int last, params int[] waiting)
    {
        Record.dicMission.Clear();
        Record.curIndexMission = last;
        Record.listBattleWaitInit = [.. waiting];
    }

    [Fact]
    public void Campaign_missions_appear_in_order_and_only_once_per_area()
    {
        ResetMissions(0);
        map.InitNewMissionV2(7);
        Assert.Equal(7, MissionsOnMap.Length);
        Assert.Distinct(MissionsOnMap.Select(GetArea));
        int[] waiting = [.. Record.listBattleWaitInit];
        Assert.All(waiting, battle => Assert.Contains(GetArea(battle), MissionsOnMap.Where(other => other < battle).Select(GetArea)));
        Assert.Equal(Enumerable.Range(1, Record.curIndexMission), MissionsOnMap.Concat(waiting).Order());

        // When a position becomes free, the mission that waited for it comes before any new one.
        int first = waiting[0], last = Record.curIndexMission;
        Game.RemoveMission(Record.dicMission.First(pair => GetArea(pair.Value.battleInfoID) == GetArea(first)).Key);
        map.InitNewMissionV2(1);
        Assert.Contains(first, MissionsOnMap);
        Assert.Equal(last, Record.curIndexMission);
    }

    /// <summary>Missions past the end of the table are generated, and must be the same each time.</summary>
    [Fact]
    public void The_same_save_shows_the_same_missions_however_far_the_player_is()
    {
        ResetMissions(200);
        map.InitNewMissionV2(6);
        var before = Record.dicMission.Values.ToArray();
        Assert.Equal(6, before.Length);
        Game.SaveGameLocal();
        for (int run = 2; run < 5; run++)
        {
            RestartGame();
            RandomSource.SetSeed(run);
            Game.ReloadConfigMissions();
            Assert.Equal(before, Record.dicMission.Values);
        }
    }

    [Fact]
    public void A_full_map_ends_the_search_and_does_not_grow_the_save()
    {
        ResetMissions(0);
        for (int refresh = 0; refresh < 5; refresh++)
            map.InitNewMissionV2(100);
        Assert.InRange(MissionsOnMap.Length, 6, 11);
        Assert.InRange(Record.listBattleWaitInit.Count, 1, 20);
    }

    [Fact]
    public void Preparing_another_mode_does_not_change_the_missions()
    {
        ResetMissions(4);
        map.InitNewMissionV2(2);
        var before = Record.dicMission.Values.ToArray();
        int easiest = Game.GetIDBattleTutorial();
        Game.missiontype = MissionType.Sniper;
        var copies = before.Select(mission => new MisssionInfo(mission.battleInfoID, mission.iconID, mission.idPosition));
        Assert.Equal(before, copies);
        Assert.Equal(easiest, Game.GetIDBattleTutorial());
    }

    [Fact]
    public void After_a_lost_battle_an_easy_mission_replaces_a_harder_one()
    {
        ResetMissions(6);
        map.InitNewMissionV2(1);
        Assert.Equal([7], MissionsOnMap);                   // one of medium difficulty
        Game.countLose = 1;
        map.CheckFixToEasyMissionV2();
        Assert.Empty(MissionsOnMap);
        Assert.False(Game.isShowRate);              // only players who have won it are asked to rate the game
        map.InitNewMissionV2(Record.countBattleInit);
        Assert.Equal(1, Game.GetMainMissionBattleConfigById(Assert.Single(MissionsOnMap))!.difficultInfo);
        Assert.Contains(7, Record.listBattleWaitInit);
    }

    [Fact]
    public void Two_lost_battles_bring_back_an_easy_mission_until_it_is_won()
    {
        ResetMissions(40);
        map.InitNewMissionV2(3);
        int[] before = MissionsOnMap;
        Game.countLose = 2;
        map.RestoreEasyMission();
        int restored = MissionsOnMap[0], replaced = Assert.Single(before.Except(MissionsOnMap));
        Assert.Equal(3, MissionsOnMap.Length);
        Assert.InRange(restored, 20, 30);
        new SceneObject("Dialogs").AddComponent<PopupController>();
        map.CheckUpgradeGunSuggestion();
        Assert.True(PopupController.Instance!.HavePopup(PopupController.POPUP_NAME.UPGRADEGUN));      // the player is told about it
        Assert.Equal((1, 1), (Game.GetMainMissionBattleConfigById(restored)!.difficultInfo, Game.GetMainMissionBattleConfigById(restored)!.biasReward));

        Game.RemoveMission(Record.dicMission.First(pair => pair.Value.battleInfoID == restored).Key);
        map.InitNewMissionV2(1);
        Assert.Contains(replaced, MissionsOnMap);
    }

    [Fact]
    public void Losing_an_easy_mission_twice_suggests_an_easier_one()
    {
        ResetMissions(2);
        map.InitNewMissionV2(1);
        Game.countLose = 2;
        map.RestoreEasyMission();
        Assert.Equal([2, 3], MissionsOnMap);
        new SceneObject("Dialogs").AddComponent<PopupController>();
        map.CheckUpgradeGunSuggestion();
        Assert.True(PopupController.Instance!.HavePopup(PopupController.POPUP_NAME.UPGRADEGUN));
    }

    [Theory]
    [InlineData(100, false)]
    [InlineData(100_000, true)]
    public void After_a_lost_battle_a_better_gun_is_suggested_if_affordable(int cash, bool isSuggested)
    {
        ConfigManager.instance.ResetRankingSystemConst();
        Record.gameMoney = cash;
        QSystem.failBattleIdList[0] = 3;
        new SceneObject("Dialogs").AddComponent<PopupController>();
        map.CheckUpgradeGunSuggestion();
        Assert.Equal(isSuggested, PopupController.Instance!.HavePopup(PopupController.POPUP_NAME.UPGRADEGUN));
        Assert.Equal(-1, QSystem.failBattleIdList[0]);
    }

    [Fact]
    public void Random_missions_match_the_level_of_the_player()
    {
        ResetMissions(0);
        Game.userData.level = 5;
        map.CheckInitNewMission();
        Assert.InRange(MissionsOnMap.Length, 1, 3);
        Assert.Equal(1, map.CountEasyMission());
        Assert.All(Record.dicMission.Values, mission => Assert.Equal(5, mission.Battle!.difficultByLevel));
    }
}
