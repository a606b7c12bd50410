namespace QProject;

/// <summary>A tip on the loading screen.</summary>
public sealed class ConfigLoadingTipRecord
{
    /// <summary>The number of its image, from 1.</summary>
    [Unique] public byte ID;

    /// <summary>Its weight in the draw, after all tips have been shown.</summary>
    public byte Percent;

    /// <summary>The gun whose trial shows it.</summary>
    public byte GunId;
}
