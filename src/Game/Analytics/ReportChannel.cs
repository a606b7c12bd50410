namespace QProject;

/// <summary>Whom a report is meant for.</summary>
public enum ReportChannel
{
    /// <summary>The social network's events of the game.</summary>
    Social,
    /// <summary>Where money and things come from and go to, and how battles end.</summary>
    Resources,
    /// <summary>Which campaign brought the player.</summary>
    Attribution,
    Publisher,
}
