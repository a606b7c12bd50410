using System.Globalization;

namespace QProject;

/// <summary>A skin for sale. Its dates can limit when it is available.</summary>
public sealed partial class SkinForSaleRecord
{
    const string dateformat = "d/M/yyyy HH:mm";

    public string picName;
    public int skinIndex;

    /// <summary>The regular and the current price, in gold.</summary>
    public int price, pricesaleoff;

    /// <summary>A: for sale, C: coming soon, E: won in an event, and for sale after it.</summary>
    public string group;
    public string strtimestart, strtimeend, strtimeforavailable;

    [NoColumn] public DateTime datestart, dateend, dateforavailable;
    [NoColumn] public GunSkinManager.SkinSaleStatus status = GunSkinManager.SkinSaleStatus.NA;

    public void ParseData() =>
        (datestart, dateend, dateforavailable) = (ParseDate(strtimestart), ParseDate(strtimeend), ParseDate(strtimeforavailable));

    /// <summary>Returns the earliest possible date if the text is not a date.</summary>
    static DateTime ParseDate(string text) =>
        DateTime.TryParseExact(text, dateformat, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date)
            ? date
            : default;
}
