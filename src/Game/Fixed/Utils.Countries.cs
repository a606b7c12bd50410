using QProject;

namespace GFramework;

public static partial class Utils
{
    public static bool is_JP_KR() => QSystem.instance.countryAutoDetect is "JP" or "KR";

    public static bool isThailand() => QSystem.instance.countryAutoDetect == "TH";
}
