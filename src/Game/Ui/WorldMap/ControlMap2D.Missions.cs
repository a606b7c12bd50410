namespace QProject;

/// <summary>Which missions stand on the map: at most one in each area, the next ones of the campaign in their order.</summary>
public sealed partial class ControlMap2D
{
    /// <summary>With so many battles waiting for a free area no new ones are looked for.</summary>
    const int MostWaiting = 20;

    /// <summary>Positions in which something stands: the list is the game's own.</summary>
    List<int> listCurPos = [];

    /// <summary>After a lost battle only easy ones are placed, until the map is full again.</summary>
    bool isEasyPriority;

    /// <summary>Adds up to so many missions: those that were refused a place before, then new ones.</summary>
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
        while (placed < count && Record.listBattleWaitInit.Count < MostWaiting)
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

    /// <summary>Places a battle of the campaign, unless its area is taken.</summary>
    public bool AddMissionV2(int idNewMission)
    {
        if (Game.GetMainMissionBattleConfigById(idNewMission) is not { } battle)
            return false;
        int area = AreaOf(battle.idPosition), icon = IconOf(battle.difficultInfo);
        if (icon == 0 || (isEasyPriority && battle.difficultInfo != 1))
            return false;
        foreach (var mission in Record.dicMission.Values)
            if (AreaOf(mission.idPosition) == area)
                return false;
        AddMissionToData(idNewMission, icon, battle.idPosition);
        return true;
    }

    /// <summary>The places of a part of the town have numbers with the same tens; -1 for a place that is none.</summary>
    static int AreaOf(byte position) => Tables.configPosition.GetConfigByID(position)?.Pos / 10 ?? -1;

    static int IconOf(int difficulty)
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

    /// <summary>Opens the endless mode once a mission stands on the map that is far enough, or at once.</summary>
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

    /// <summary>Other missions were put in place of these.</summary>
    void DicMissionChange()
    {
        Refresh();
        Show();
    }
}
