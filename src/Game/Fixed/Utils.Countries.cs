using QProject;

namespace GFramework;

public static partial class Utils
{
    public static bool is_JP_KR() => Game.countryAutoDetect is "JP" or "KR";

    public static bool isThailand() => Game.countryAutoDetect == "TH";
}
