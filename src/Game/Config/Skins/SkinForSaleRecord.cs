using System.Globalization;

namespace QProject;

/// <summary>A skin that is sold for a time.</summary>
public sealed partial class SkinForSaleRecord
{
    const string dateformat = "d/M/yyyy HH:mm";

    public string picName;
    public int skinIndex;

    /// <summary>Gold: the usual price, and the one asked now.</summary>
    public int price, pricesaleoff;

    /// <summary>A: on sale, C: coming, E: won in an event and sold after it.</summary>
    public string group;
    public string strtimestart, strtimeend, strtimeforavailable;

    [NoColumn] public DateTime datestart, dateend, dateforavailable;
    [NoColumn] public GunSkinManager.SkinSaleStatus status = GunSkinManager.SkinSaleStatus.NA;

    public void ParseData() =>
        (datestart, dateend, dateforavailable) = (Date(strtimestart), Date(strtimeend), Date(strtimeforavailable));

    /// <summary>A text that is no date leaves the earliest one there is.</summary>
    static DateTime Date(string text) =>
        DateTime.TryParseExact(text, dateformat, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date)
            ? date
            : default;
}
