namespace QProject;

// Selects the missions on the map: at most one per area, in the order of the campaign.
public sealed partial class ControlMap2D
{
    /// <summary>No new battles are added while this many are waiting for a free area.</summary>
    const int MaxWaiting = 20;

    /// <summary>Occupied positions. The list is the same as that of <see cref="QSystem"/>.</summary>
    List<int> listCurPos = [];

    /// <summary>Whether only easy missions are placed, after a lost battle and until the map is full again.</summary>
    bool isEasyPriority;

    /// <summary>Adds up to this number of missions: first those that had no free area before, then new ones.</summary>
    public void InitNewMissionV2(int count)
    {
        int placed = 0;
        for (int pass = 0; pass < count; pass++)
        {
            int waiting = Record.listBattleWaitInit.FindIndex(AddMissionV2);
            if (waiting < 0)
                break;
            Record.listBattleWaitInit.RemoveAt(waiting);
            placed++;
        }
        while (placed < count && Record.listBattleWaitInit.Count < MaxWaiting)
        {
            int next = Record.curIndexMission + 1;
            if (Game.GetMainMissionBattleConfigById(next) == null)
                break;
            Record.curIndexMission = next;
            if (AddMissionV2(next))
                placed++;
            else
                Record.listBattleWaitInit.Add(next);
        }
        isEasyPriority = false;
    }

    /// <summary>Places a battle of the campaign, unless its area is occupied or it is too hard now.</summary>
    public bool AddMissionV2(int idNewMission)
    {
        if (Game.GetMainMissionBattleConfigById(idNewMission) is not { } battle)
            return false;
        int area = AreaOf(battle.idPosition), icon = GetRandomIcon(battle.difficultInfo);
        if (icon == 0 || (isEasyPriority && battle.difficultInfo != 1))
            return false;
        foreach (var mission in Record.dicMission.Values)
            if (AreaOf(mission.idPosition) == area)
                return false;
        AddMissionToData(idNewMission, icon, battle.idPosition);
        return true;
    }

    /// <summary>
    /// Returns the area of a position: the number on the map without its last digit. -1 for an unknown position.
    /// </summary>
    static int AreaOf(byte position) => Tables.configPosition.GetConfigByID(position)?.Pos / 10 ?? -1;

    static int GetRandomIcon(int difficulty)
    {
        var icons = Tables.configIconOnMapUI;
        return difficulty switch
        {
            1 => icons.GetRandomIDEasy(),
            2 => icons.GetRandomIDMedium(),
            3 => icons.GetRandomIDHard(),
            _ => 0,
        };
    }

    public static void AddMissionToData(int battleInfoID, int iconID, int idPosition) =>
        Game.AddMissionToData(battleInfoID, iconID, idPosition);

    /// <summary>Unlocks the endless mode when the map has a mission that is far enough in the campaign, or immediately.</summary>
    public void Endlesshandler(bool isForceActive)
    {
        if (haveEndlessIconOnMap)
            return;
        if (isForceActive || Record.dicMission.Values.Any(mission => mission.battleInfoID >= QDefine.MIN_MISSION_UNLOCK_ENLESS_MISSION))
            UnlockEndlessMission();
    }

    public static bool IsEndlessUnlock() => !Record.FirstTimeShowUnlockEndless;

    void UnlockEndlessMission()
    {
        Record.RemainTimeOfPlayEndless = 1;
        Game.RefreshEndlessWaveReward();
        Game.CheckShowPopupNewFeatureEndless();
    }

    /// <summary>Called when the missions on the map have been replaced.</summary>
    void DicMissionChange()
    {
        Refresh();
        Show();
    }
}
