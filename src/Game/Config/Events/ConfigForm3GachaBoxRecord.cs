namespace QProject;

/// <summary>A crate of the crossbow trial, and the ways to open it; 0 closes a way.</summary>
public sealed class ConfigForm3GachaBoxRecord
{
    [Unique] public int BoxType;
    public string bannersprite, boxsprite, boxopensprite;

    /// <summary>Minutes in which a free opening accrues.</summary>
    public int freebytime;

    /// <summary>Kills that open it.</summary>
    public int freebykillzombies;
    public int pricegold, pricetoken;

    /// <summary>How many free openings can wait.</summary>
    public int maxfree;

    /// <summary>Kills added by each opening of the day, and the most that are ever asked.</summary>
    public int zombiestepbystep, maxzombie;
}
