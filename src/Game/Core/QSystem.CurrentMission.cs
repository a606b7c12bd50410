namespace QProject;

public sealed partial class QSystem
{
    /// <summary>Sets the mode of the next battle, and resets the score.</summary>
    public void SelectMode(MissionType type)
    {
        missiontype = type;
        ControlResult.ResetScore();
    }

    /// <summary>Returns the battle that is selected or being played.</summary>
    public MisssionInfo GetCurMissionSelect()
    {
        if (Mode.IsCampaign || Mode.IsOpenEnded)
            return FastPlay.missionID != 0 ? new MisssionInfo(FastPlay.missionID)
                : userData.dicMission.TryGetValue(curMissionSelect, out var mission) ? mission
                : new MisssionInfo(1);
        return Mode.Battle(0) is { } battle
            ? new MisssionInfo { battleInfoID = battle.battleInfoID, idPosition = battle.idPosition }
            : default;
    }

    /// <summary>Returns the place of the selected battle.</summary>
    public PositionConfig? GetCurrentLocation() => Tables.configPosition.GetConfigByID(Mode.PlaceId ?? GetCurMissionSelect().idPosition);
}
