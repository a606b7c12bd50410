namespace QProject;

public sealed partial class GunTrainManager
{
    /// <summary>Whether the mission is fought with a lent gun.</summary>
    public static bool IsGunTrainMission(MisssionInfo mission) =>
        Tables.configGunTrainBattle.GetConfigByID(mission.battleInfoID)?.type == "T";
}
