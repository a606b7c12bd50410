namespace QProject;

public sealed partial class QSystem
{
    /// <summary>The country that the player's address belongs to, empty until it is known.</summary>
    public string countryAutoDetect = "";
}
