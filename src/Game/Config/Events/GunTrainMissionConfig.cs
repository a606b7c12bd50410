namespace QProject;

/// <summary>Between which missions of the campaign a gun is lent for a trial.</summary>
public sealed class GunTrainMissionConfig
{
    [Blank(0), Unique] public int id;
    [Blank(0)] public int missionMin, missionMax, gunId;
}
