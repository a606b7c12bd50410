namespace QProject;

/// <summary>The service for which a report is meant.</summary>
public enum ReportChannel
{
    /// <summary>The social network.</summary>
    Social,
    /// <summary>Sources and uses of money and items, and the results of battles.</summary>
    Resources,
    /// <summary>The campaign that brought the player to the game.</summary>
    Attribution,
    Publisher,
}
