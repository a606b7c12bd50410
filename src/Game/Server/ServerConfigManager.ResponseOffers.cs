using Morvane.Engine;
using static QProject.QXKeys;

namespace QProject;

// Applies the offers in the server's response. Their remaining time is measured with the player's clock, from
// the moment at which the response arrived.
public sealed partial class ServerConfigManager
{
    void ApplyOffer(ServerResponse? response)
    {
        if (response == null || !IsValidPlatform(response.GetText(QX_CHILD_RESP_PLATFORM)))
            return;
        (hasSpecialOfferFromServer, specialOfferForm) = (true, 1);
        specialOfferPackId = response.GetInt(QX_CHILD_RESP_SPACKID, 0);
        currentSpecialOfferCode = response.GetText(QX_CHILD_RESP_CODE) ?? "";
        currentSpecialOfferCodeNumber = response.GetInt(QX_CHILD_RESP_CODENUMBER, currentSpecialOfferCodeNumber);
        countriesForOffer = response.GetText(QX_CHILD_RESP_COUNTRIES) ?? "";
        (specialOfferRemainTimeInMilliseconds, beginSpecialOfferTimer) = (response.GetMilliseconds(QX_CHILD_RESP_REMAINTIME), Clock.LocalNow);
        isSplitUserSegment = response.GetFlag(QX_CHILD_RESP_USER_SEGMENT, isSplitUserSegment);
        Record.isBoughtCurrentSpeicalOfferPack1 = WasBought("SpOffer1" + currentSpecialOfferCode, Record.isBoughtCurrentSpeicalOfferPack1);
        Record.isBoughtCurrentSpeicalOfferPack2 = WasBought("SpOffer2" + currentSpecialOfferCode, Record.isBoughtCurrentSpeicalOfferPack2);
        Game.specialOfferCurrentId = GetOfferToShow(Record.isBoughtCurrentSpeicalOfferPack1, Record.isBoughtCurrentSpeicalOfferPack2,
            Game.specialOfferCurrentId, response.GetInt(QX_CHILD_RESP_FORCEIDX, 0, max: 1));
    }

    void ApplyOfferForm2(ServerResponse? response)
    {
        if (response == null || !IsValidPlatform(response.GetText(QX_CHILD_RESP_PLATFORM_FORM2)))
            return;
        (hasSpecialOfferForm2FromServer, specialOfferForm2PackId) = (true, response.GetInt(QX_CHILD_RESP_SPACKID_FORM2, 0));
        currentSpecialOfferForm2Code = response.GetText(QX_CHILD_RESP_CODE_FORM2) ?? "";
        currentSpecialOfferForm2CodeNumber = response.GetInt(QX_CHILD_RESP_CODENUMBER_FORM2, currentSpecialOfferForm2CodeNumber);
        countriesForForm2Offer = response.GetText(QX_CHILD_RESP_COUNTRIES_FORM2) ?? "";
        (specialOfferForm2RemainTimeInMilliseconds, beginSpecialOfferForm2Timer) = (response.GetMilliseconds(QX_CHILD_RESP_REMAINTIME_FORM2), Clock.LocalNow);
        Record.isBoughtCurrentSpeicalOfferForm2Pack1 = WasBought("F2Offer1" + currentSpecialOfferForm2Code, Record.isBoughtCurrentSpeicalOfferForm2Pack1);
        Record.isBoughtCurrentSpeicalOfferForm2Pack2 = WasBought("F2Offer2" + currentSpecialOfferForm2Code, Record.isBoughtCurrentSpeicalOfferForm2Pack2);
        Game.specialOfferForm2CurrentId = GetOfferToShow(Record.isBoughtCurrentSpeicalOfferForm2Pack1, Record.isBoughtCurrentSpeicalOfferForm2Pack2,
            Game.specialOfferForm2CurrentId, preferredIndex: 0);
    }

    static bool WasBought(string key, bool oldValue) => Preferences.Has(key) ? Preferences.GetInt(key) == 1 : oldValue;

    /// <summary>
    /// Returns the index (0 or 1) of the pack to show: one that the player has not bought. If both are bought, returns the
    /// current index.
    /// </summary>
    static int GetOfferToShow(bool hasBoughtFirst, bool hasBoughtSecond, int currentIndex, int preferredIndex) => (hasBoughtFirst, hasBoughtSecond) switch
    {
        (false, false) => preferredIndex,
        (false, true) => 0,
        (true, false) => 1,
        _ => currentIndex,
    };

    void ApplyStaticSelling(ServerResponse? response)
    {
        if (response == null || !IsValidPlatform(response.GetText(QX_CHILD_RESP_PLATFORM)))
            return;
        (hasStaticSellingFromServer, countries4StaticSelling) = (true, response.GetText(QX_CHILD_RESP_COUNTRIES) ?? "");
        (staticSellingRemainTimeInMilliseconds, beginStaticSellingTimer) = (response.GetMilliseconds(QX_CHILD_RESP_REMAINTIME), Clock.LocalNow);
    }

    void ApplyPopup(ServerResponse? response)
    {
        if (response == null || !IsValidPlatform(response.GetText(QX_CHILD_RESP_PLATFORM)))
            return;
        (hasSpecialPopupFromServer, popupActionLink) = (true, response.GetText(QX_CHILD_RESP_ACTIONLINK) ?? "");
        (specialPopupRemainTimeInMilliseconds, beginSpecialPopupTimer) = (response.GetMilliseconds(QX_CHILD_RESP_REMAINTIME), Clock.LocalNow);
        countriesForPopup = response.GetText(QX_CHILD_RESP_COUNTRIES) ?? "";
        if (response.GetText(QX_CHILD_RESP_EVENTNAME) is "saleoffnewyear" or "saleoffblackfriday")
        {
            // The permanent packs have other prices during these sales.
            isPopupEventSaleOffNewYear = true;
            Tables.UnloadPermanentPackConfig();
            Tables.Init();
        }
        StartRoutine(DownloadPopupImage());
    }
}
