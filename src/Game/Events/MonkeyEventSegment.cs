using System.Globalization;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Offers one mini game of the crossbow trial to a group of players. "2/11/2026;9/11/2026;1;2;ALL;DE,FR;FREE;NO;NONE;none"
/// contains start, end, the game, what it sells, platform, countries, whether the players pay, whether they are new, the
/// days they were away, and the variant of the game's tables.
/// </summary>
public sealed partial class MonkeyEventSegment
{
    const int FieldCount = 10;

    public DateTime timeStart, timeEnd;
    public int formId, sellingType;
    public string platform = "", countriesValid = "", countriesIgnored = "", paymentSegment = "";
    public bool isForNewRegisterUser, isForReturnUser;
    /// <summary>Minimum number of days since the player's last visit.</summary>
    public int returnAfterDay;
    public string suffix_bundle = "";
    /// <summary>False if the text was too short.</summary>
    public bool isParseValid;

    /// <summary>Throws if a date or a number is invalid.</summary>
    public MonkeyEventSegment(string format)
    {
        string[] fields = format.Split(';');
        if (fields.Length < FieldCount)
            return;
        (timeStart, timeEnd) = (ParseDate(fields[0]), ParseDate(fields[1]));
        (formId, sellingType) = (SavedText.ParseInt(fields[2]), SavedText.ParseInt(fields[3]));
        platform = fields[4];
        (countriesValid, countriesIgnored) = ParseCountries(fields[5]);
        paymentSegment = fields[6];
        isForNewRegisterUser = fields[7] is "YES" or "yes";
        isForReturnUser = !isForNewRegisterUser && fields[8] is not ("NONE" or "none");
        if (isForReturnUser)
            _ = int.TryParse(fields[8], NumberStyles.Integer, CultureInfo.InvariantCulture, out returnAfterDay);
        suffix_bundle = fields[9].EndsWith("default", StringComparison.Ordinal) || fields[9].EndsWith("none", StringComparison.Ordinal) ? "" : fields[9];
        isParseValid = true;
    }

    static DateTime ParseDate(string timeFormat) => timeFormat.Split('/') is [var day, var month, var year, ..]
        && DateTime.TryParseExact($"{SavedText.ParseInt(day)}/{SavedText.ParseInt(month)}/{SavedText.ParseInt(year)}", "d/M/yyyy",
            CultureInfo.InvariantCulture, DateTimeStyles.None, out var date)
        ? date
        : throw new FormatException($"'{timeFormat}' is no day");

    /// <summary>"DE,FR" lists the countries of the group. "ALL,DE,FR" means all countries except these two.</summary>
    static (string Valid, string Ignored) ParseCountries(string countriesFormat) => countriesFormat.StartsWith("ALL,", StringComparison.Ordinal)
        ? ("ALL", countriesFormat["ALL,".Length..] + ",")
        : (countriesFormat, "");

    /// <summary>
    /// Starts the mini game if the player belongs to the group. If there are several such groups, the first one counts.
    /// </summary>
    public void CheckingValidEventSegment()
    {
        if (formId is < 1 or > 4 || Server.miniGames[formId - 1] is not { isVisible: false } game || !IsSegmentValid())
            return;
        (game.isVisible, game.timeToStart, game.timeToEnd, game.sellingType) = (true, timeStart, timeEnd, sellingType);
        Game.ProcessLoadOrDownloadMonkeyConfig(formId, suffix_bundle, ApplyTables);
    }

    /// <summary>
    /// Whether the player belongs to the group. If so, the record remembers it, because from then on the player need not be
    /// new or returning any more.
    /// </summary>
    public bool IsSegmentValid()
    {
        if (!isParseValid || !IsValidTime() || !IsValidPlatform() || !IsValidCountries() || !IsValidPaymentSegment() || !IsValidTimelifeUser())
            return false;
        Record.crtMonkeyCode = EventStatics.currentMonkeyEventCodeNumer;
        if (!WasAccepted)
            Record.crtMonkeyFormIdAndSuffix += $"{SavedText.Format(formId)},{suffix_bundle};";
        return true;
    }

    bool WasAccepted => Record.crtMonkeyFormIdAndSuffix?.Contains(SavedText.Format(formId) + ",", StringComparison.Ordinal) == true;

    public bool IsValidTime() => Server.currentServerTime >= timeStart && Server.currentServerTime < timeEnd;

    /// <summary>"ANDROID" and "IOS" never match, because the game does not run there.</summary>
    public bool IsValidPlatform() => platform is "ALL" or "all";

    /// <summary>Always true if the player's country is unknown.</summary>
    public bool IsValidCountries()
    {
        string country = Game.countryAutoDetect;
        if (country == "")
            return true;
        return countriesValid is "ALL" or "all"
            ? !countriesIgnored.Contains(country, StringComparison.Ordinal)
            : countriesValid.Contains(country, StringComparison.Ordinal);
    }

    public bool IsValidPaymentSegment() => Server.IsValidPaymentSegment(paymentSegment);

    /// <summary>
    /// Whether the player is new, or has been away for long enough, as the group requires. Always true for a player who was
    /// accepted before. Also updates the number of days for which the player was away.
    /// </summary>
    public bool IsValidTimelifeUser()
    {
        if (Record.crtMonkeyCode == EventStatics.currentMonkeyEventCodeNumer && WasAccepted)
            return true;
        if (isForNewRegisterUser)
            return Game.IsNewRegisterUser;
        Game.dayToReturnGame = Game.lastplayinglocaltime <= 0 ? 0 : (Clock.LocalNow - new DateTime(Game.lastplayinglocaltime)).TotalDays;
        return Game.dayToReturnGame >= returnAfterDay;
    }
}
