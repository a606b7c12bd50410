using GFramework;
using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Config.Rules;

/// <summary>Checks battles, their waves, and the scenes in which they take place.</summary>
public class BattleRules : TableRules
{
    /// <summary>Scene id of the endless mode.</summary>
    const int EndlessScene = 9;

    /// <summary>Scene id of the fight at home, which is also called the camera mode.</summary>
    const int CameraScene = 8;

    static readonly Dictionary<int, YamlBlock> scenes = new Dictionary<int, string>
    {
        [2] = "hospital", [3] = "bridge", [4] = "prison", [5] = "subway_station", [6] = "city_corner", [7] = "slum",
        [8] = "ar_room", [9] = "railroad", [10] = "chinatown", [11] = "chinatown_view_2", [12] = "biolab",
    }.ToDictionary(scene => scene.Key, scene => YamlBlock.Load(Path.Combine(Resources.Folder, "Places", scene.Value + ".yaml")));

    /// <summary>Every list of battles with the missions that it uses.</summary>
    static IEnumerable<(string Name, BattleTable Battles, ConfigMission Missions)> Modes =>
    [
        ("campaign", Tables.configBattle, Tables.configMission),
        ("campaign B", Tables.configBattleCaseB, Tables.configMission),
        ("sniper", Tables.configBattleSniper, Tables.configMissionSniper),
        ("challenges", Tables.configBattleChallengeMode, Tables.configMission),
        ("gun trials", Tables.configGunTrainBattle, Tables.configMission),
        ("crossbow and zombies", Tables.configBattleCrossbowTrialZombie, Tables.configMissionCrossbowTrialZombie),
        ("boss challenge", GetEventTable<ConfigBattle>("ConfigBattle"), GetEventTable<ConfigMission>("ConfigMission")),
    ];

    [Fact]
    public void Battles_refer_only_to_existing_rows()
    {
        var playerPositions = Tables.configPlayerPos.Select(position => (position.SceneId, position.PosIndex)).ToHashSet();
        AssertNoFaults(
            from mode in Modes
            from battle in mode.Battles
            let scene = Tables.configPosition.GetConfigByID(battle.idPosition)?.idScene ?? 0
            from fault in new (bool IsValid, string Column)[]
            {
                (scene is >= 2 and <= 7 or >= 10 and <= 12, nameof(battle.idPosition)),
                (playerPositions.Contains((scene, battle.PlayerPos)), nameof(battle.PlayerPos)),
                (Tables.configChallengeMission.GetConfigByID(battle.ChallengeId) != null, nameof(battle.ChallengeId)),
                (battle.difficultInfo is 1 or 2 or 3, nameof(battle.difficultInfo)),
                (Tables.configUpgradeItem.GetConfigByIdLevel(battle.suggestGun, battle.suggestGunLevel) != null,
                    nameof(battle.suggestGun)),
                (battle.type is "E" or "M" or "H" or "B" or "T", nameof(battle.type)),
                (battle.bossID == 0 || FindZombie(mode.Name, battle.bossID) is { } boss && GetKind(boss).IsBoss, nameof(battle.bossID)),
                (battle.desID == 0 || HasText(battle.desID), nameof(battle.desID)),
                (battle.biasHealthZombie > 0, nameof(battle.biasHealthZombie)),
                (battle.powDamageReceived < 1000, nameof(battle.powDamageReceived)),
            }
            where !fault.IsValid
            select $"{mode.Name} {battle.battleInfoID}: {fault.Column}");
    }

    /// <summary>With fewer zombies, the battle would be won before its goal is reached. Zombies that may escape do not count.</summary>
    [Fact]
    public void Enough_zombies_spawn_for_each_goal() => AssertNoFaults(
        from mode in Modes
        from battle in mode.Battles
        where battle.missionID != 0
        let goal = Tables.configChallengeMission.GetConfigByID(battle.ChallengeId)!
        let kind = (ChallengeType)goal.challengetype
        where kind is ChallengeType.KillZombieByType or ChallengeType.KillAnyZombie or ChallengeType.FindAndKill
        from missions in mode.Name == "campaign" && battle.SpawnV2 != 0 ? [mode.Missions, Tables.configMissionV2] : new[] { mode.Missions }
        let spawned = missions.GetConfigByMission(battle.missionID)!
            .Where(row => kind != ChallengeType.KillZombieByType || FindZombie(mode.Name, row.IDZombie)!.zombieType == goal.zombie)
            .Sum(static row => row.Number)
        where spawned - Math.Max(0, goal.failedconditionparam - 1) < goal.count
        select $"{mode.Name} {battle.battleInfoID}: only {spawned} zombies spawn for goal {battle.ChallengeId}, which requires {goal.count}: see GOALS in tables/battle/goals.py");

    /// <summary>A zombie that stops at the end of its script would neither win nor lose the battle.</summary>
    [Fact]
    public void Every_script_ends_with_an_attack_or_an_end_action() => AssertNoFaults(
        from row in Tables.configMissionSniper
        where row.strAction is not ("" or "0")
        let last = Tables.configZombieBehavior.GetRecordById(int.Parse(row.strAction.Split(';')[^1]))
        where (ZombieBehavior)last.Behavior is not (ZombieBehavior.None or ZombieBehavior.Attack) && last.EndAction == 0
        select $"sniper mission {row.Mission}, wave {row.Wave}: the last step of {row.strAction} is neither an attack nor an end action");

    [Fact]
    public void Battles_are_numbered_from_1_and_the_campaign_continues_after_the_last()
    {
        Assert.All(Modes, mode =>
            Assert.True(AreConsecutive(1, mode.Battles.Select(battle => battle.battleInfoID).Where(id => id >= 0)), mode.Name));
        Assert.Contains(Tables.configBattle, battle => battle.battleInfoID < 0);
    }

    [Fact]
    public void Wave_numbers_are_consecutive() => AssertNoFaults(
        from missions in new[]
        {
            Tables.configMission, Tables.configMissionV2, Tables.configMissionSniper, Tables.configEndlessMission,
            Tables.configARMission, Tables.configMissionCrossbowTrialZombie, GetEventTable<ConfigMission>("ConfigMission"),
        }
        from mission in missions.GroupBy(row => row.Mission)
        let waves = mission.Select(row => (int)row.Wave).ToList()
        where !AreConsecutive(waves[0], waves.Distinct()) || !waves.SequenceEqual(waves.Order())
            || mission.Any(row => row.Speed <= 0 || row.Number == 0 || (row.spawnImmediately != 0 && row.Wave > 1))
        select $"mission {mission.Key}: invalid waves");

    [Fact]
    public void Endless_modes_have_all_blocks_of_five_waves()
    {
        static IEnumerable<(int, int)> GetBlocks(ConfigMission missions) =>
            missions.GroupBy(row => row.Mission).Select(rows => (rows.First().Wave, rows.Last().Wave)).Distinct().Order();
        static IEnumerable<(int, int)> GetExpected(int blocks) =>
            Enumerable.Range(0, blocks).Select(i => (5 * i + 1, 5 * i + 5));
        Assert.Equal(GetExpected(9), GetBlocks(Tables.configEndlessMission));
        Assert.Equal(GetExpected(4), GetBlocks(Tables.configARMission));
    }

    [Fact]
    public void Every_zombie_has_a_suitable_entrance() => AssertNoFaults(
    [
        .. from mode in Modes
           from battle in mode.Battles
           let isTimed = battle.SpawnV2 != 0 && battle.bossID == 0 && mode.Name is "campaign" or "campaign B" or "gun trials"
           let missions = isTimed ? Tables.configMissionV2 : mode.Missions
           let scene = Tables.configPosition.GetConfigByID(battle.idPosition)!.idScene
           // A daily bonus battle has no mission of its own, but uses one of nine.
           from mission in battle.missionID != 0 ? [battle.missionID] : Enumerable.Range(1000, 9)
           from fault in FindEntranceFaults(mode.Name, missions, mission, scene)
           select $"{mode.Name} {battle.battleInfoID}: {fault}",
        .. Tables.configEndlessMission.Select(row => row.Mission).Distinct()
            .SelectMany(mission => FindEntranceFaults("endless", Tables.configEndlessMission, mission, EndlessScene)),
        .. Tables.configARMission.Select(row => row.Mission).Distinct()
            .SelectMany(mission => FindEntranceFaults("camera", Tables.configARMission, mission, CameraScene)),
    ]);

    static IEnumerable<string> FindEntranceFaults(string mode, ConfigMission missions, int mission, int scene)
    {
        if (missions.GetConfigByMission(mission) is not { } rows)
        {
            yield return $"there is no mission {mission}";
            yield break;
        }
        var spawnPoints = scenes[scene].List("spawn_points").ToList();
        foreach (var row in rows)
        {
            if (FindZombie(mode, row.IDZombie) is not { } zombie)
            {
                yield return $"mission {mission}: there is no zombie {row.IDZombie}";
                continue;
            }
            var kind = GetKind(zombie);
            int entrances = kind switch
            {
                ZombieCrawlCeiling => scenes[scene].List("crawl_routes").Count(),
                ZombieDesmodus => scenes[scene].List("fly_routes").Count(),
                _ => spawnPoints.Count,
            };
            if (row.Position >= entrances)
                yield return $"mission {mission}: there is no entrance {row.Position} in scene {scene}";
            else if (kind is not ZombieOnRoute && !CanUseEntrance(zombie, spawnPoints[row.Position].Text("entry")))
                yield return $"mission {mission}: {zombie.name} cannot use the entrance {spawnPoints[row.Position].Text("name")}";
            if (row.strAction is not ("" or "0") && !kind.FollowsScripts)
                yield return $"mission {mission}: {zombie.name} does not support scripts";
        }
    }

    /// <summary>Some kinds cannot climb or break in, and a shield does not fit through a hole.</summary>
    static bool CanUseEntrance(ZombieRecord zombie, string entry) =>
        entry == "Normal" || zombie.shieldId == 0 && (entry == "CreepOut" || GetKind(zombie) is not (ZombieDog or ZombieBoomer or ZombieToad));

    [Fact]
    public void Scripts_refer_to_existing_positions_and_characters()
    {
        bool Exists(string target) => target is "" or "Player"
            || Tables.configZombieTargetPos.GetRecordByName(target) != null || Tables.configVictim.GetRecordByName(target) != null;
        AssertNoFaults(
        [
            .. from step in Tables.configZombieBehavior
               where !Exists(step.Target) || step.ChangeBehaviorTrigger.Split(';', StringSplitOptions.RemoveEmptyEntries)
                   .Any(trigger => Tables.configBehaviorTrigger.GetRecordById(int.Parse(trigger)) == null)
               select $"script step {step.Id}: unknown target or trigger",
            .. from row in Tables.configMissionSniper
               from step in row.strAction.Split(';', StringSplitOptions.RemoveEmptyEntries)
               where step != "0" && Tables.configZombieBehavior.GetRecordById(int.Parse(step)) == null
               select $"sniper mission {row.Mission}: unknown step {step}",
            .. from victim in Tables.configVictimOnMap
               where Tables.configVictim.GetRecordById(victim.VictimId) == null
               select $"victim {victim.Id} on the map: unknown id {victim.VictimId}",
        ]);
    }

    [Fact]
    public void Crossbow_targets_exist()
    {
        AssertNoFaults(
            from table in new[] { Tables.configMissionCrossbowTrialTarget, Tables.configMissionCrossbowTrialBullseye }
            from target in table
            where Tables.configCrossbowObject.GetRecordsById(target.ObjectId) == null
            select $"unknown target {target.ObjectId}");
        Assert.Equal([0, 1, 2, 3, 4], Tables.configCrossbowBullseyeRewardInfo.Select(ring => ring.ColorId));
    }

    /// <summary>When you add a mode, this test shows what is still missing.</summary>
    [Fact]
    public void Every_kind_of_battle_and_every_mini_game_is_complete()
    {
        Assert.All(Enum.GetValues<MissionType>().Where(static kind => kind != MissionType.None),
            static kind => Assert.Equal(kind.ToString(), BattleMode.Of(kind).ReportName));
        AssertNoFaults(
            from gameplay in Enum.GetValues<MiniEventGameplay>()
            let game = CrossbowMode.Of(gameplay)
            where game != null
            from fault in FindMissing(game, $"MiniEvent{(int)gameplay}")
            select $"{game.ReportName}: no {fault}");
    }

    static IEnumerable<string> FindMissing(CrossbowMode game, string spriteName) =>
    [
        .. from text in new[] { game.Texts.Name, game.Texts.Rules }
           where QUtil.GetLogString(text).StartsWith("E:", StringComparison.Ordinal)
           select $"text {text}",
        .. Atlas.FindContaining(spriteName) == null ? [$"sprite {spriteName}"] : Array.Empty<string>(),
        .. from battle in game.Battles
           where game.Targets is { } targets
               ? targets.GetRecordsByMission(battle.missionID).Count == 0
               : game.GetWaves(battle).GetConfigByMission(battle.missionID) == null
           select $"mission {battle.missionID} for battle {battle.battleInfoID}",
    ];

    static ZombieBase GetKind(ZombieRecord zombie) => ZombieBase.Of((ZombieModel)zombie.zombieType);

    static ZombieRecord? FindZombie(string mode, int id) =>
        (mode == "boss challenge" ? GetEventTable<ConfigZombie>("ConfigZombie") : Tables.configZombie).GetZombieRecord(id);

    static readonly Dictionary<string, IConfigDataTable> eventTables = [];

    /// <summary>Returns a table of the boss challenge, which is stored with the live event.</summary>
    static TTable GetEventTable<TTable>(string name) where TTable : class, IConfigDataTable, new()
    {
        if (eventTables.TryGetValue(name, out var loaded))
            return (TTable)loaded;
        TTable? table = null;
        ConfigLoader.LoadDataConfigWithoutTryCatch(ref table, "DataEvents/Frankenstein/SubEvent_" + name);
        eventTables[name] = table!;
        return table!;
    }
}
