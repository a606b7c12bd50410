namespace QProject;

public sealed partial class QSystem
{
    /// <summary>The next battle is of this kind, and nothing in it has been counted yet.</summary>
    public void Choose(MissionType kind)
    {
        missiontype = kind;
        ControlResult.ResetScore();
    }

    /// <summary>The battle about to be, or being, played.</summary>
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

    /// <summary>Where the chosen battle takes place.</summary>
    public PositionConfig? GetCurPlace() => Tables.configPosition.GetConfigByID(Mode.Place ?? GetCurMissionSelect().idPosition);
}
