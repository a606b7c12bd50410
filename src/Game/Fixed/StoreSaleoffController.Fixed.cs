using Morvane.Engine;

namespace QProject;

public static partial class StoreSaleoffController
{
    static readonly DateTime start = new(2016, 10, 14), end = new(2016, 11, 3);

    static readonly string[] effectCountries = ["IN"];

    public static bool IsValidCountries() => Game.isUseCheat || effectCountries.Contains(Game.countryAutoDetect);

    public static bool IsValidEventTime() => Clock.LocalNow >= start && Clock.LocalNow < end;
}
