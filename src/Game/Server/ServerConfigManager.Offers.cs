using Morvane.Engine;

namespace QProject;

// The offers that the server has opened, and their durations.
public sealed partial class ServerConfigManager
{
    // Special offers of the first and the second form
    /// <summary>1 if the server has scheduled an offer, otherwise -1.</summary>
    public int specialOfferForm = -1;
    /// <summary>The scheduled set, from 1 to 5; 0 for none.</summary>
    public int specialOfferPackId;
    /// <summary>Whether players who have paid get a different set.</summary>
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

    /// <summary>When each kind of offer was opened, by the device's clock.</summary>
    public DateTime beginSpecialOfferTimer, beginSpecialOfferForm2Timer, beginStaticSellingTimer, beginSpecEventSkinPackSaleOffTimer;

    /// <summary>Duration of each kind of offer in milliseconds.</summary>
    public long specialOfferRemainTimeInMilliseconds, specialOfferForm2RemainTimeInMilliseconds, staticSellingRemainTimeInMilliseconds,
        specEventSkinPackSaleOffRemainTimeInMilliseconds;

    // Remaining time of an offer in ticks; negative once it has ended.
    public long GetRemainTicksOfCurrentSpecialOffers() => Left(beginSpecialOfferTimer, specialOfferRemainTimeInMilliseconds);

    public long GetRemainTicksOfCurrentSpecialOffersForm2() => Left(beginSpecialOfferForm2Timer, specialOfferForm2RemainTimeInMilliseconds);

    public long GetRemainTicksOfCurrentStaticSelling() => Left(beginStaticSellingTimer, staticSellingRemainTimeInMilliseconds);

    /// <summary>Returns -1 if there is no sale.</summary>
    public long GetRemainTicksOfCurrentEventSkinPackOffers() =>
        beginSpecEventSkinPackSaleOffTimer == default || specEventSkinPackSaleOffRemainTimeInMilliseconds <= 0
            ? -1
            : Left(beginSpecEventSkinPackSaleOffTimer, specEventSkinPackSaleOffRemainTimeInMilliseconds);

    public bool isSpecEventSkinPackSaleOff => GetRemainTicksOfCurrentEventSkinPackOffers() > 0;

    static long Left(DateTime start, long milliseconds) => (start.AddMilliseconds(milliseconds) - Clock.LocalNow).Ticks;
}
