namespace QProject;

/// <summary>The range of trial battles of a gun.</summary>
public sealed class GunTrainMissionDetailConfig
{
    [Blank(0), Unique] public int gunId;
    public string gunName;
    [Blank(0)] public int battleMin, battleMax;
}
