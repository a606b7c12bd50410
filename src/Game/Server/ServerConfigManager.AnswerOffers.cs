using Morvane.Engine;
using static QProject.QXKeys;

namespace QProject;

// Applies the offers in the server's response. Their remaining time is measured with the player's clock, from
// the moment at which the response arrived.
public sealed partial class ServerConfigManager
{
    void ApplyOffer(ServerAnswer? answer)
    {
        if (answer == null || !IsValidPlatform(answer.Text(QX_CHILD_RESP_PLATFORM)))
            return;
        (hasSpecialOfferFromServer, specialOfferForm) = (true, 1);
        specialOfferPackId = answer.Int(QX_CHILD_RESP_SPACKID, 0);
        currentSpecialOfferCode = answer.Text(QX_CHILD_RESP_CODE) ?? "";
        currentSpecialOfferCodeNumber = answer.Int(QX_CHILD_RESP_CODENUMBER, currentSpecialOfferCodeNumber);
        countriesForOffer = answer.Text(QX_CHILD_RESP_COUNTRIES) ?? "";
        (specialOfferRemainTimeInMilliseconds, beginSpecialOfferTimer) = (answer.Milliseconds(QX_CHILD_RESP_REMAINTIME), Clock.LocalNow);
        isSplitUserSegment = answer.Flag(QX_CHILD_RESP_USER_SEGMENT, isSplitUserSegment);
        Record.isBoughtCurrentSpeicalOfferPack1 = WasBought("SpOffer1" + currentSpecialOfferCode, Record.isBoughtCurrentSpeicalOfferPack1);
        Record.isBoughtCurrentSpeicalOfferPack2 = WasBought("SpOffer2" + currentSpecialOfferCode, Record.isBoughtCurrentSpeicalOfferPack2);
        Game.specialOfferCurrentId = NextOffer(Record.isBoughtCurrentSpeicalOfferPack1, Record.isBoughtCurrentSpeicalOfferPack2,
            Game.specialOfferCurrentId, answer.Int(QX_CHILD_RESP_FORCEIDX, 0, most: 1));
    }

    void ApplyOfferForm2(ServerAnswer? answer)
    {
        if (answer == null || !IsValidPlatform(answer.Text(QX_CHILD_RESP_PLATFORM_FORM2)))
            return;
        (hasSpecialOfferForm2FromServer, specialOfferForm2PackId) = (true, answer.Int(QX_CHILD_RESP_SPACKID_FORM2, 0));
        currentSpecialOfferForm2Code = answer.Text(QX_CHILD_RESP_CODE_FORM2) ?? "";
        currentSpecialOfferForm2CodeNumber = answer.Int(QX_CHILD_RESP_CODENUMBER_FORM2, currentSpecialOfferForm2CodeNumber);
        countriesForForm2Offer = answer.Text(QX_CHILD_RESP_COUNTRIES_FORM2) ?? "";
        (specialOfferForm2RemainTimeInMilliseconds, beginSpecialOfferForm2Timer) = (answer.Milliseconds(QX_CHILD_RESP_REMAINTIME_FORM2), Clock.LocalNow);
        Record.isBoughtCurrentSpeicalOfferForm2Pack1 = WasBought("F2Offer1" + currentSpecialOfferForm2Code, Record.isBoughtCurrentSpeicalOfferForm2Pack1);
        Record.isBoughtCurrentSpeicalOfferForm2Pack2 = WasBought("F2Offer2" + currentSpecialOfferForm2Code, Record.isBoughtCurrentSpeicalOfferForm2Pack2);
        Game.specialOfferForm2CurrentId = NextOffer(Record.isBoughtCurrentSpeicalOfferForm2Pack1, Record.isBoughtCurrentSpeicalOfferForm2Pack2,
            Game.specialOfferForm2CurrentId, first: 0);
    }

    static bool WasBought(string key, bool old) => Preferences.Has(key) ? Preferences.GetInt(key) == 1 : old;

    /// <summary>Returns the pack to show: one that the player has not bought.</summary>
    static int NextOffer(bool hasFirst, bool hasSecond, int current, int first) => (hasFirst, hasSecond) switch
    {
        (false, false) => first,
        (false, true) => 0,
        (true, false) => 1,
        _ => current,
    };

    void ApplyStaticSelling(ServerAnswer? answer)
    {
        if (answer == null || !IsValidPlatform(answer.Text(QX_CHILD_RESP_PLATFORM)))
            return;
        (hasStaticSellingFromServer, countries4StaticSelling) = (true, answer.Text(QX_CHILD_RESP_COUNTRIES) ?? "");
        (staticSellingRemainTimeInMilliseconds, beginStaticSellingTimer) = (answer.Milliseconds(QX_CHILD_RESP_REMAINTIME), Clock.LocalNow);
    }

    void ApplyPopup(ServerAnswer? answer)
    {
        if (answer == null || !IsValidPlatform(answer.Text(QX_CHILD_RESP_PLATFORM)))
            return;
        (hasSpecialPopupFromServer, popupActionLink) = (true, answer.Text(QX_CHILD_RESP_ACTIONLINK) ?? "");
        (specialPopupRemainTimeInMilliseconds, beginSpecialPopupTimer) = (answer.Milliseconds(QX_CHILD_RESP_REMAINTIME), Clock.LocalNow);
        countriesForPopup = answer.Text(QX_CHILD_RESP_COUNTRIES) ?? "";
        if (answer.Text(QX_CHILD_RESP_EVENTNAME) is "saleoffnewyear" or "saleoffblackfriday")
        {
            isPopupEventSaleOffNewYear = true;
            Tables.UnloadPermanentPackConfig();
            Tables.Init();
        }
        StartRoutine(DownloadPopupImage());
    }
}
