using Morvane.Engine;

namespace QProject;

// The missions on the world map, and the battle of each mission.
public sealed partial class QSystem
{
    const int MaxCachedBattles = 10;

    /// <summary>Replaces the icon number of a bonus mission whose battle has been entered.</summary>
    internal const byte EnteredBonusMission = 255;

    /// <summary>Occupied positions on the map.</summary>
    public List<int> listCurPosMission = [];

    /// <summary>Position of the selected mission.</summary>
    public int curMissionSelect;

    public Dictionary<int, BattleConfig?> dicBattleConfig = [];

    /// <summary>Whether the player should be asked for a rating.</summary>
    public bool isShowRate;

    /// <summary>Whether wins or losses have triggered an offer.</summary>
    public bool _triggered;

    /// <summary>Number of wins in a row since the last offer.</summary>
    public int _winInRow;

    static readonly PerRun<List<int>> lostBattles = new(() => [-1]);

    /// <summary>
    /// The first element is a lost battle for which a better gun should be suggested, or -1 for none.
    /// For the others, one was already suggested.
    /// </summary>
    public static List<int> failBattleIdList => lostBattles.Value;

    /// <summary>Adds a battle to the map, at the position that its table defines.</summary>
    public void AddMissionToData(int battleInfoID, int iconID, int idPosition)
    {
        if (battleInfoID == 0)
            return;
        var mission = new MisssionInfo(battleInfoID, (byte)iconID, (byte)idPosition);
        userData.dicMission[mission.idPosition] = mission;
        if (!listCurPosMission.Contains(idPosition))
            listCurPosMission.Add(idPosition);
    }

    /// <summary>Removes a mission from the map after it was won.</summary>
    public void RemoveMission(int keyRemove)
    {
        if (RemoveFromMap(keyRemove) is not { } mission)
            return;
        // The player is asked for a rating after these battles.
        if (mission.battleInfoID is 7 or 12 or 18)
            isShowRate = !userData.isRate5OK;
        userData.dataPreviewZombie += userData.dataPreviewZombieTemp;
        if (IsBossMission(mission))
            userData.curLevelBossMission++;
    }

    /// <summary>Removes a mission from the map, won or not, and returns it.</summary>
    internal MisssionInfo? RemoveFromMap(int position)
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

    /// <summary>Returns the highest battle number on the map, at least 1.</summary>
    public int GetHighestMissionID() => userData.dicMission.Values.Select(mission => mission.battleInfoID).Append(1).Max();

    public BattleConfig? GetMainMissionBattleConfigById(int battleid) =>
        Tables.configBattle.GetConfigByID(battleid);

    /// <summary>Returns the waves of a battle; null if it has none of its own.</summary>
    public List<ConfigMissionRecord>? GetWaves(BattleConfig battle) => Mode.GetWaves(battle).GetConfigByMission(battle.missionID);

    internal BattleConfig? GetCachedBattle(int battle)
    {
        if (dicBattleConfig.Count > MaxCachedBattles)
            dicBattleConfig.Clear();
        if (!dicBattleConfig.TryGetValue(battle, out var config))
            dicBattleConfig[battle] = config = GetMainMissionBattleConfigById(battle);
        return config;
    }

    /// <summary>
    /// Returns the position of the mission for the first tutorial: the easiest without a boss, else any; 0 if there is none.
    /// </summary>
    public int GetIDBattleTutorial()
    {
        foreach (string kind in new[] { "E", "M", "H" })            // easy, medium, hard
            foreach (var (position, mission) in userData.dicMission)
                if (Tables.configIconOnMapUI.GetConfigByID(mission.iconID)?.type == kind
                    && GetMainMissionBattleConfigById(mission.battleInfoID) is { bossID: 0 })
                    return position;
        return userData.dicMission.Keys.FirstOrDefault();
    }

    /// <summary>
    /// Moves each mission to the current position of its battle. If two have the same position, the later one stays.
    /// </summary>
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

    /// <summary>Triggers an offer after a loss, and after every second win in a row.</summary>
    /// <param name="result">0 for a loss.</param>
    public void UpdateBattleResultForPromoTrigger(int level, int result)
    {
        _winInRow = result != 0 ? _winInRow + 1 : 0;
        if (result != 0 && _winInRow <= 1)
            return;
        _winInRow = 0;
        _triggered = true;
    }

    /// <summary>Remembers a lost battle of the campaign, for which the map then suggests a better gun.</summary>
    public void UpdateBattleResultForUpgradeGunSuggestion()
    {
        if (QDefine.SHOW_GUN_UPGRADING_SUGGESTION_POPUP && Mode.IsCampaign && !isWin
            && userData.dicMission.TryGetValue(curMissionSelect, out var mission)
            && failBattleIdList[0] == -1 && !failBattleIdList.Contains(mission.battleInfoID))
            failBattleIdList[0] = mission.battleInfoID;
    }
}
