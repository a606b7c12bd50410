using System.Globalization;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Offers one mini game of the crossbow trial to a group of players: "2/11/2026;9/11/2026;1;2;ALL;DE,FR;FREE;NO;NONE;none" says from and
/// until when, which game, what it sells, for which platform, countries, payers, newcomers, after how many days away, and the
/// variant of the game's tables.
/// </summary>
public sealed partial class MonkeyEventSegment
{
    const int Pieces = 10;

    public DateTime timeStart, timeEnd;
    public int formId, sellingType;
    public string platform = "", countriesValid = "", countriesIgnored = "", paymentSegment = "";
    public bool isForNewRegisterUser, isForReturnUser;
    /// <summary>Days since the player was last here.</summary>
    public int returnAfterDay;
    public string suffix_bundle = "";
    /// <summary>False for a text that is too short.</summary>
    public bool isParseValid;

    /// <summary>Fails on a date or a number that is none.</summary>
    public MonkeyEventSegment(string format)
    {
        string[] pieces = format.Split(';');
        if (pieces.Length < Pieces)
            return;
        (timeStart, timeEnd) = (ParseDate(pieces[0]), ParseDate(pieces[1]));
        (formId, sellingType) = (SavedText.Int(pieces[2]), SavedText.Int(pieces[3]));
        platform = pieces[4];
        (countriesValid, countriesIgnored) = ParseCountries(pieces[5]);
        paymentSegment = pieces[6];
        isForNewRegisterUser = pieces[7] is "YES" or "yes";
        isForReturnUser = !isForNewRegisterUser && pieces[8] is not ("NONE" or "none");
        if (isForReturnUser)
            _ = int.TryParse(pieces[8], NumberStyles.Integer, CultureInfo.InvariantCulture, out returnAfterDay);
        suffix_bundle = pieces[9].EndsWith("default", StringComparison.Ordinal) || pieces[9].EndsWith("none", StringComparison.Ordinal) ? "" : pieces[9];
        isParseValid = true;
    }

    static DateTime ParseDate(string timeFormat) => timeFormat.Split('/') is [var day, var month, var year, ..]
        && DateTime.TryParseExact($"{SavedText.Int(day)}/{SavedText.Int(month)}/{SavedText.Int(year)}", "d/M/yyyy",
            CultureInfo.InvariantCulture, DateTimeStyles.None, out var date)
        ? date
        : throw new FormatException($"'{timeFormat}' is no day");

    static (string Valid, string Ignored) ParseCountries(string countriesFormat) => countriesFormat.StartsWith("ALL,", StringComparison.Ordinal)
        ? ("ALL", countriesFormat["ALL,".Length..] + ",")
        : (countriesFormat, "");

    /// <summary>Opens the mini game if the player belongs to the group. The first group that he belongs to counts.</summary>
    public void CheckingValidEventSegment()
    {
        if (formId is < 1 or > 4 || Server.miniGames[formId - 1] is not { isVisible: false } game || !IsSegmentValid())
            return;
        (game.isVisible, game.timeToStart, game.timeToEnd, game.sellingType) = (true, timeStart, timeEnd, sellingType);
        Game.ProcessLoadOrDownloadMonkeyConfig(formId, suffix_bundle, TakeTables);
    }

    /// <summary>Whoever was let in once stays in until the event is over.</summary>
    public bool IsSegmentValid()
    {
        if (!isParseValid || !IsValidTime() || !IsValidPlatform() || !IsValidCountries() || !IsValidPaymentSegment() || !IsValidTimelifeUser())
            return false;
        Record.crtMonkeyCode = EventStatics.currentMonkeyEventCodeNumer;
        if (!WasLetIn)
            Record.crtMonkeyFormIdAndSuffix += $"{SavedText.Of(formId)},{suffix_bundle};";
        return true;
    }

    bool WasLetIn => Record.crtMonkeyFormIdAndSuffix?.Contains(SavedText.Of(formId) + ",", StringComparison.Ordinal) == true;

    public bool IsValidTime() => Server.currentServerTime >= timeStart && Server.currentServerTime < timeEnd;

    /// <summary>"ANDROID" and "IOS" are never where this game runs.</summary>
    public bool IsValidPlatform() => platform is "ALL" or "all";

    /// <summary>As long as nobody knows where the player is, no list keeps him out.</summary>
    public bool IsValidCountries() => Game.countryAutoDetect is var country
        && (country == "" || (countriesValid is "ALL" or "all" ? !countriesIgnored.Contains(country, StringComparison.Ordinal) : countriesValid.Contains(country, StringComparison.Ordinal)));

    public bool IsValidPaymentSegment() => Server.IsValidPaymentSegment(paymentSegment);

    public bool IsValidTimelifeUser()
    {
        if (Record.crtMonkeyCode == EventStatics.currentMonkeyEventCodeNumer && WasLetIn)
            return true;
        if (isForNewRegisterUser)
            return Game.IsNewRegisterUser;
        Game.dayToReturnGame = Game.lastplayinglocaltime <= 0 ? 0 : (Clock.LocalNow - new DateTime(Game.lastplayinglocaltime)).TotalDays;
        return Game.dayToReturnGame >= returnAfterDay;
    }
}
