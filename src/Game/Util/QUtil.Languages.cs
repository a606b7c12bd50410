namespace QProject;

public static partial class QUtil
{
    public static string GetCountryCodeByPhoneLang(QSystem.PermissionLanguage lang) => lang switch
    {
        QSystem.PermissionLanguage.German => "DE",
        QSystem.PermissionLanguage.Russian => "RU",
        QSystem.PermissionLanguage.French => "FR",
        QSystem.PermissionLanguage.Italian => "IT",
        QSystem.PermissionLanguage.Japan => "JP",
        QSystem.PermissionLanguage.TChinese => "CNT",
        QSystem.PermissionLanguage.SChinese => "CNS",
        QSystem.PermissionLanguage.Spanish => "ES",
        QSystem.PermissionLanguage.Thai => "TH",
        QSystem.PermissionLanguage.Korean => "KR",
        QSystem.PermissionLanguage.Vietnam => "VN",
        QSystem.PermissionLanguage.Brazil => "PT",
        QSystem.PermissionLanguage.Turkish => "TR",
        QSystem.PermissionLanguage.Indonesia => "ID",
        _ => "US",
    };

    public static Country_Use_Lang GetLangCountryByCode(string ctCode) => ctCode switch
    {
        "DE" => Country_Use_Lang.DE,
        "FR" => Country_Use_Lang.FR,
        "IT" => Country_Use_Lang.IT,
        "ES" => Country_Use_Lang.ES,
        "RU" => Country_Use_Lang.RU,
        "KR" => Country_Use_Lang.KR,
        "JP" => Country_Use_Lang.JP,
        "TH" => Country_Use_Lang.TH,
        "VN" => Country_Use_Lang.VN,
        "CN" or "CNS" => Country_Use_Lang.CNS,
        "CNT" => Country_Use_Lang.CNT,
        "BR" or "PT" => Country_Use_Lang.BRA_POR,
        "TR" => Country_Use_Lang.TUR,
        "ID" => Country_Use_Lang.ID,
        _ => Country_Use_Lang.US,
    };

    /// <summary>
    /// Returns the English name of a language. Accepts country codes and names of <see cref="Country_Use_Lang"/>.
    /// </summary>
    public static string GetNameCountryByCode(string ctCode) => ctCode switch
    {
        "DE" => "German",
        "FR" => "French",
        "IT" => "Italian",
        "ES" => "Spanish",
        "RU" => "Russian",
        "KR" => "Korean",
        "JP" => "Japanese",
        "TH" => "Thai",
        "VN" => "Vietnamese",
        "CN" or "CNS" => "Chinese (S)",
        "CNT" => "Chinese (T)",
        "BR" or "PT" or "BRA_POR" => "Portuguese",
        "TR" or "TUR" => "Turkish",
        "ID" => "Indonesian",
        _ => "English",
    };
}
