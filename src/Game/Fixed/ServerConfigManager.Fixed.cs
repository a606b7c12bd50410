namespace QProject;

public sealed partial class ServerConfigManager
{
    public bool IsValidCountriesForSpeicalOffer(string countries) => IsValidCountries(countries);

    public bool IsValidCountriesForSpecialPopup() => IsValidCountries(countriesForPopup);

    /// <summary>The server has a pop-up of its own, and its picture is there.</summary>
    public bool hasSpecialPopupAndReadyToShow() => hasSpecialPopupFromServer && popupImage != null;

    /// <summary>Packs that are always sold are for every country, unless whoever runs the server asks for this.</summary>
    public void ValidateStaticSellingFinalRound() => hasStaticSellingFromServer &= IsValidCountries(countries4StaticSelling);
}
