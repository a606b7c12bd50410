namespace QProject;

/// <summary>A range of campaign missions in which the player is lent a gun for a trial.</summary>
public sealed class GunTrainMissionConfig
{
    [Blank(0), Unique] public int id;
    [Blank(0)] public int missionMin, missionMax, gunId;
}
