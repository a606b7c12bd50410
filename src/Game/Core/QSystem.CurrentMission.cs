namespace QProject;

public sealed partial class QSystem
{
    /// <summary>Rows of the positions: the endless mode and the fight at home have no mission that would name them.</summary>
    const byte EndlessPlace = 25, HomePlace = 31;

    /// <summary>The battle about to be, or being, played.</summary>
    public MisssionInfo GetCurMissionSelect()
    {
        if (missiontype is MissionType.Normal or MissionType.Endless or MissionType.AR or MissionType.None)
            return FastPlay.missionID != 0 ? new MisssionInfo(FastPlay.missionID)
                : userData.dicMission.TryGetValue(curMissionSelect, out var mission) ? mission
                : new MisssionInfo(1);
        return GetConfigByID(0, MissionType.None) is { } battle
            ? new MisssionInfo { battleInfoID = battle.battleInfoID, idPosition = battle.idPosition }
            : default;
    }

    /// <summary>Where the chosen battle takes place.</summary>
    public PositionConfig? GetCurPlace() => ConfigManager.instance.configPosition.GetConfigByID(missiontype switch
    {
        MissionType.Endless => EndlessPlace,
        MissionType.AR => HomePlace,
        _ => GetCurMissionSelect().idPosition,
    });

    public bool IsBossMissionCur() => IsBossMission(GetCurMissionSelect());

    public bool IsGunTrainMissionCur() => GunTrainManager.IsGunTrainMission(GetCurMissionSelect());
}
