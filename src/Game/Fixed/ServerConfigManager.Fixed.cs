namespace QProject;

public sealed partial class ServerConfigManager
{
    /// <summary>Packs that are always sold are for every country, unless whoever runs the server asks for this.</summary>
    public void ValidateStaticSellingFinalRound() => hasStaticSellingFromServer &= IsValidCountries(countries4StaticSelling);
}
