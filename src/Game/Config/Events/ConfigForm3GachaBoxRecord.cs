namespace QProject;

/// <summary>A crate of the crossbow trial, and the ways to open it. 0 disables a way.</summary>
public sealed class ConfigForm3GachaBoxRecord
{
    [Unique] public int BoxType;
    public string bannersprite, boxsprite, boxopensprite;

    /// <summary>Minutes until the next free opening.</summary>
    public int freebytime;

    /// <summary>Number of kills that open it.</summary>
    public int freebykillzombies;
    public int pricegold, pricetoken;

    /// <summary>Maximum number of free openings that accumulate.</summary>
    public int maxfree;

    /// <summary>Additional kills for each opening on the same day, and the maximum number of required kills.</summary>
    public int zombiestepbystep, maxzombie;
}
