using Morvane.Engine;

namespace QProject;

/// <summary>Which offers the server has opened, and for how long.</summary>
public sealed partial class ServerConfigManager
{
    // Special offers of the first and the second form
    /// <summary>1 when offers follow a schedule.</summary>
    public int specialOfferForm;
    /// <summary>The set in turn from 1 to 5, 0 for none.</summary>
    public int specialOfferPackId;
    /// <summary>Players who have paid get another set.</summary>
    public bool isSplitUserSegment;
    public bool hasSpecialOfferFromServer;
    public string currentSpecialOfferCode = "";
    public int currentSpecialOfferCodeNumber;
    public bool hasSpecialOfferForm2FromServer;
    public string currentSpecialOfferForm2Code = "";
    public int currentSpecialOfferForm2CodeNumber;

    public bool hasStaticSellingFromServer;

    /// <summary>When each kind of offer was opened, by the device's clock, and for how many milliseconds.</summary>
    public DateTime beginSpecialOfferTimer, beginSpecialOfferForm2Timer, beginStaticSellingTimer, beginSpecEventSkinPackSaleOffTimer;
    public long specialOfferRemainTimeInMilliseconds, specialOfferForm2RemainTimeInMilliseconds, staticSellingRemainTimeInMilliseconds,
        specEventSkinPackSaleOffRemainTimeInMilliseconds;

    /// <summary>The event's equipment pack; -1 for none.</summary>
    public int eventEquipmentPackId = -1;

    /// <summary>A trial of the crossbow is open.</summary>
    public bool isMonkeyEventValid;

    /// <summary>For each trial of the crossbow the kind of tickets that it sells; -1 while it is closed.</summary>
    public int[] miniGameSellingTypes = [-1, -1, -1, -1];

    /// <summary>The kinds of all open trials, each followed by a semicolon.</summary>
    public string GetSellingTypeOfCurrentMinigame() =>
        isMonkeyEventValid ? string.Concat(miniGameSellingTypes.Where(static kind => kind >= 0).Select(static kind => $"{kind};")) : "";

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
