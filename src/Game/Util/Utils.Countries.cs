using QProject;

namespace GFramework;

public static partial class Utils
{
    public static bool is_JP_KR() => SingletonMono<QSystem>.instance.countryAutoDetect is "JP" or "KR";

    public static bool isThailand() => SingletonMono<QSystem>.instance.countryAutoDetect == "TH";
}
