using Morvane.Engine;

namespace QProject;

/// <summary>A sale for one country and a few weeks, with labels of its own on the packs. No such sale is planned.</summary>
public static class StoreSaleoffController
{
    static readonly DateTime start = new(2016, 10, 14), end = new(2016, 11, 3);
    static readonly string[] effectCountries = ["IN"];

    public static bool IsShowLabelSaleoff() => false;

    public static bool IsValidCountries() => QSystem.instance.isUseCheat || effectCountries.Contains(QSystem.instance.countryAutoDetect);

    public static bool IsValidEventTime() => Clock.LocalNow >= start && Clock.LocalNow < end;
}
