namespace QProject;

public sealed partial class ServerConfigManager
{
    public bool IsValidCountriesForSpeicalOffer(string countries) => IsValidCountries(countries);

    public bool IsValidCountriesForSpecialPopup() => IsValidCountries(countriesForPopup);

    /// <summary>Whether the server has its own pop-up, and its image has been downloaded.</summary>
    public bool hasSpecialPopupAndReadyToShow() => hasSpecialPopupFromServer && popupImage != null;

    /// <summary>
    /// Limits the packs that are always on sale to the server's countries. Without this call they are sold everywhere.
    /// </summary>
    public void ValidateStaticSellingFinalRound() => hasStaticSellingFromServer &= IsValidCountries(countries4StaticSelling);
}
