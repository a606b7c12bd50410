namespace QProject;

public sealed partial class QSystem
{
    /// <summary>The kind of battle as reports name it.</summary>
    public string GetMissionType() => missiontype switch
    {
        MissionType.Endless or MissionType.Challenge or MissionType.Trial or MissionType.Sniper or MissionType.Frankenstein or MissionType.AR =>
            missiontype.ToString(),
        MissionType.CrossbowEventTrialZombie => "EventGunTrial",
        _ => "Main",
    };
}
