namespace QProject;

/// <summary>A tip on the loading screen.</summary>
public sealed class ConfigLoadingTipRecord
{
    /// <summary>The number of its image, from 1.</summary>
    [Unique] public byte ID;

    /// <summary>
    /// Weight in the random draws that start when all tips have been shown; 0 for a tip that belongs to one kind of battle.
    /// </summary>
    public byte Percent;

    /// <summary>Id of the gun whose trial battle shows the tip.</summary>
    public byte GunId;
}
