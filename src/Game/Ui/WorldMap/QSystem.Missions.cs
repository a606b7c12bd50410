using Morvane.Engine;

namespace QProject;

// The missions that stand on the world map, and the battle behind a mission of each kind.
public sealed partial class QSystem
{
    const int MostCachedBattles = 10;
    internal const byte EnteredBonusMission = 255;

    /// <summary>Positions of the map that were taken in this run.</summary>
    public List<int> listCurPosMission = [];

    /// <summary>Position of the selected mission.</summary>
    public int curMissionSelect;

    public Dictionary<int, BattleConfig?> dicBattleConfig = [];

    /// <summary>The player should be asked for a rating.</summary>
    public bool isShowRate;

    /// <summary>An offer is due that answers to wins and losses.</summary>
    public bool _triggered;
    public int _winInRow;

    static readonly PerRun<List<int>> lostBattles = new(() => [-1]);

    /// <summary>Its first element is a lost battle for which a better gun should be suggested, -1 for none.</summary>
    public static List<int> failBattleIdList => lostBattles.Value;

    /// <summary>Places a battle on the map, where its table wants it.</summary>
    public void AddMissionToData(int battleInfoID, int iconID, int idPosition)
    {
        if (battleInfoID == 0)
            return;
        var mission = new MisssionInfo(battleInfoID, (byte)iconID, (byte)idPosition);
        userData.dicMission[mission.idPosition] = mission;
        if (!listCurPosMission.Contains(idPosition))
            listCurPosMission.Add(idPosition);
    }

    /// <summary>Takes a mission off the map that has been won.</summary>
    public void RemoveMission(int keyRemove)
    {
        if (TakeOffMap(keyRemove) is not { } mission)
            return;
        if (mission.battleInfoID is 7 or 12 or 18)
            isShowRate = !userData.isRate5OK;
        userData.dataPreviewZombie += userData.dataPreviewZombieTemp;
        if (IsBossMission(mission))
            userData.curLevelBossMission++;
    }

    /// <summary>Takes a mission off the map, won or not. Answers which one it was.</summary>
    internal MisssionInfo? TakeOffMap(int position)
    {
        if (!userData.dicMission.Remove(position, out var mission))
            return null;
        listCurPosMission.Remove(mission.idPosition);
        return mission;
    }

    /// <summary>Marks a bonus mission whose battle has been entered.</summary>
    public void RemoveAfterEndMission(int keyRemove)
    {
        if (userData.dicMission.TryGetValue(keyRemove, out var mission))
            userData.dicMission[keyRemove] = mission with { iconID = EnteredBonusMission };
    }

    public bool IsBossMission(MisssionInfo misssionInfo) =>
        GetMainMissionBattleConfigById(misssionInfo.battleInfoID) is { } battle && (battle.type == "B" || battle.bossID != 0);

    /// <summary>The furthest battle on the map, at least 1.</summary>
    public int GetHighestMissionID() => userData.dicMission.Values.Select(mission => mission.battleInfoID).Append(1).Max();

    public BattleConfig? GetMainMissionBattleConfigById(int battleid) =>
        Tables.configBattle.GetConfigByID(battleid);

    /// <summary>Who comes in a battle, wave by wave; null for one without waves of its own.</summary>
    public List<ConfigMissionRecord>? GetWaves(BattleConfig battle) => Mode.Waves(battle).GetConfigByMission(battle.missionID);

    internal BattleConfig? GetCachedBattle(int battle)
    {
        if (dicBattleConfig.Count > MostCachedBattles)
            dicBattleConfig.Clear();
        if (!dicBattleConfig.TryGetValue(battle, out var config))
            dicBattleConfig[battle] = config = GetMainMissionBattleConfigById(battle);
        return config;
    }

    /// <summary>The mission for the first tutorial: the easiest on the map that has no boss, else any; 0 when there is none.</summary>
    public int GetIDBattleTutorial()
    {
        foreach (string kind in new[] { "E", "M", "H" })
            foreach (var (position, mission) in userData.dicMission)
                if (Tables.configIconOnMapUI.GetConfigByID(mission.iconID)?.type == kind
                    && GetMainMissionBattleConfigById(mission.battleInfoID) is { bossID: 0 })
                    return position;
        return userData.dicMission.Keys.FirstOrDefault();
    }

    /// <summary>Moves every mission to where its battle lies now. Of two that meet at one place the later stays.</summary>
    public void ReloadConfigMissions()
    {
        dicBattleConfig.Clear();
        var missions = userData.dicMission.Values.ToArray();
        userData.dicMission = [];
        foreach (var mission in missions)
        {
            var moved = new MisssionInfo(mission.battleInfoID, mission.iconID, mission.idPosition);
            userData.dicMission[moved.idPosition] = moved;
        }
    }

    /// <summary>A loss makes an offer due, and so does every second win in a row.</summary>
    /// <param name="result">0 for a loss.</param>
    public void UpdateBattleResultForPromoTrigger(int level, int result)
    {
        _winInRow = result != 0 ? _winInRow + 1 : 0;
        if (result != 0 && _winInRow <= 1)
            return;
        _winInRow = 0;
        _triggered = true;
    }

    /// <summary>Keeps a lost battle of the campaign in mind, for which the map then suggests a better gun.</summary>
    public void UpdateBattleResultForUpgradeGunSuggestion()
    {
        if (QDefine.SHOW_GUN_UPGRADING_SUGGESTION_POPUP && Mode.IsCampaign && !isWin
            && userData.dicMission.TryGetValue(curMissionSelect, out var mission)
            && failBattleIdList[0] == -1 && !failBattleIdList.Contains(mission.battleInfoID))
            failBattleIdList[0] = mission.battleInfoID;
    }
}
