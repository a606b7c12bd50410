namespace QProject;

public sealed partial class GunTrainManager
{
    /// <summary>It is fought with a lent gun.</summary>
    public static bool IsGunTrainMission(MisssionInfo mission) =>
        ConfigManager.instance.configGunTrainBattle.GetConfigByID(mission.battleInfoID)?.type == "T";
}
