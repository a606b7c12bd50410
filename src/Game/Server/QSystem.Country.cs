namespace QProject;

public sealed partial class QSystem
{
    /// <summary>The player's country, from the country service or the system's region; empty until it is known.</summary>
    public string countryAutoDetect = "";
}
