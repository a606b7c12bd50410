using Morvane.Engine;

namespace QProject;

/// <summary>Which offers the server has opened, and for how long.</summary>
public sealed partial class ServerConfigManager
{
    // Special offers of the first and the second form
    /// <summary>1 when offers follow a schedule.</summary>
    public int specialOfferForm = -1;
    /// <summary>The set in turn from 1 to 5, 0 for none.</summary>
    public int specialOfferPackId;
    /// <summary>Players who have paid get another set.</summary>
    public bool isSplitUserSegment;
    public bool hasSpecialOfferFromServer;
    public string currentSpecialOfferCode = "", countriesForOffer = "";
    public int currentSpecialOfferCodeNumber;
    public bool hasSpecialOfferForm2FromServer;
    public int specialOfferForm2PackId;
    public string currentSpecialOfferForm2Code = "", countriesForForm2Offer = "";
    public int currentSpecialOfferForm2CodeNumber;

    public bool hasStaticSellingFromServer;
    public string countries4StaticSelling = "";

    /// <summary>When each kind of offer was opened, by the device's clock, and for how many milliseconds.</summary>
    public DateTime beginSpecialOfferTimer, beginSpecialOfferForm2Timer, beginStaticSellingTimer, beginSpecEventSkinPackSaleOffTimer;
    public long specialOfferRemainTimeInMilliseconds, specialOfferForm2RemainTimeInMilliseconds, staticSellingRemainTimeInMilliseconds,
        specEventSkinPackSaleOffRemainTimeInMilliseconds;

    // Ticks that an offer has left; below 0 once it is over.
    public long GetRemainTicksOfCurrentSpecialOffers() => Left(beginSpecialOfferTimer, specialOfferRemainTimeInMilliseconds);

    public long GetRemainTicksOfCurrentSpecialOffersForm2() => Left(beginSpecialOfferForm2Timer, specialOfferForm2RemainTimeInMilliseconds);

    public long GetRemainTicksOfCurrentStaticSelling() => Left(beginStaticSellingTimer, staticSellingRemainTimeInMilliseconds);

    /// <summary>-1 without a sale.</summary>
    public long GetRemainTicksOfCurrentEventSkinPackOffers() =>
        beginSpecEventSkinPackSaleOffTimer == default || specEventSkinPackSaleOffRemainTimeInMilliseconds <= 0
            ? -1
            : Left(beginSpecEventSkinPackSaleOffTimer, specEventSkinPackSaleOffRemainTimeInMilliseconds);

    public bool isSpecEventSkinPackSaleOff => GetRemainTicksOfCurrentEventSkinPackOffers() > 0;

    static long Left(DateTime begin, long milliseconds) => (begin.AddMilliseconds(milliseconds) - Clock.LocalNow).Ticks;
}
