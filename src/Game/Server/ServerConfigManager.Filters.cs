using Morvane.Engine;

namespace QProject;

// Checks whether an offer or event of the server applies to this player.
public sealed partial class ServerConfigManager
{
    static bool IsForAll(string? group) => group is "ALL" or "all";

    public bool IsValidPlatform(string? platform) => IsForAll(platform) || (platform == "WP" && isWPPlatform());

    public static bool isWPPlatform() => OperatingSystem.IsWindows();

    /// <summary>Whether the player's country is in a list separated by ";". If it is unknown, only "ALL" is valid.</summary>
    public bool IsValidCountries(string? countries) => IsForAll(countries)
        || (!string.IsNullOrEmpty(countries) && Game.countryAutoDetect != "" && countries.Split(';').Contains(Game.countryAutoDetect));

    public bool IsValidPaymentSegment(string? group) => string.IsNullOrEmpty(group) || IsForAll(group) || group switch
    {
        "PAID" => Record.purchasedMoney > 0,
        "FREE" => Record.purchasedMoney <= 0,
        _ => false,
    };

    public bool IsValidRegisterUser(string? group) => string.IsNullOrEmpty(group) || IsForAll(group) || group switch
    {
        "NEW" => Game.IsNewRegisterUser,
        "OLD" => !Game.IsNewRegisterUser,
        _ => false,
    };

    /// <summary>
    /// Checks a segment: countries, payment group, new or old players, and the suffix of a bundle's name, separated by "*".
    /// </summary>
    public bool IsValidSegment(string segment, out string suffix)
    {
        bool isValid = segment.Split('*') is [var countries, var payment, var register, _]
            && IsValidCountries(countries) && IsValidPaymentSegment(payment) && IsValidRegisterUser(register);
        suffix = isValid ? segment[(segment.LastIndexOf('*') + 1)..] : "";
        return isValid;
    }

    /// <summary>
    /// Called at the start of a session, when the country is known. Removes what does not apply to this player.
    /// </summary>
    public void ValidateAllPackages()
    {
        if (isSpecEventValid)
            ValidateEvent();
        if (Record.crtMonkeyCode != EventStatics.currentMonkeyEventCodeNumer)
            Record.crtMonkeyFormIdAndSuffix = "";
        foreach (var segment in listMonkeyEventSegments)
            segment.CheckingValidEventSegment();
        Game.isGameResourceChanged |= isMonkeyEventValid;
        ValidateOffers();
        ValidateSpecialPopupFinalRound();
        bool? isLive = Game.lazyEventController.OrNull()?.isValidEventTime();
        Trace.Event("events", $"live={isLive} trial={GetSellingTypeOfCurrentMinigame()} offers={hasSpecialOfferFromServer}");
    }

    void ValidateEvent()
    {
        isSpecEventValid = IsValidCountries(lazyEventForCountries);
        if (!isSpecEventValid || Record.lazyEventCDNSuffix != null)
            return;
        foreach (string segment in lazyEventSegmentInfos)
            if (IsValidSegment(segment, out string suffix))
                Record.lazyEventCDNSuffix = suffix;
    }

    void ValidateSpecialPopupFinalRound() => hasSpecialPopupFromServer &= IsValidCountries(countriesForPopup);

    void ValidateOffers()
    {
        hasSpecialOfferFromServer &= IsValidCountries(countriesForOffer);
        if (hasSpecialOfferFromServer)
            Tables.ReloadSpecialOfferConfigBySchedule();
        hasSpecialOfferForm2FromServer &= IsValidCountries(countriesForForm2Offer);
        if (hasSpecialOfferForm2FromServer)
            Tables.ReloadSpecialOfferConfigForm2();
    }
}
