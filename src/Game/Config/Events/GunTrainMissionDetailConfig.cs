namespace QProject;

/// <summary>The trial battles of a gun, from one number to another.</summary>
public sealed class GunTrainMissionDetailConfig
{
    [Blank(0), Unique] public int gunId;
    public string gunName;
    [Blank(0)] public int battleMin, battleMax;
}
