using QProject;
using Xunit;
using static QProject.Country_Use_Lang;
using PermissionLanguage = QProject.QSystem.PermissionLanguage;

namespace Morvane.Game.Tests.Util;

public class LanguageCodeTests : IsolatedTest
{
    [Theory]
    [InlineData(PermissionLanguage.English, "US", US, "English"), InlineData(PermissionLanguage.German, "DE", DE, "German")]
    [InlineData(PermissionLanguage.TChinese, "CNT", CNT, "Chinese (T)"), InlineData(PermissionLanguage.SChinese, "CNS", CNS, "Chinese (S)")]
    [InlineData(PermissionLanguage.Brazil, "PT", BRA_POR, "Portuguese"), InlineData(PermissionLanguage.Turkish, "TR", TUR, "Turkish")]
    [InlineData(PermissionLanguage.Indonesia, "ID", ID, "Indonesian"), InlineData((PermissionLanguage)99, "US", US, "English")]
    public void The_device_language_determines_the_language_of_the_game(PermissionLanguage device, string code, Country_Use_Lang language, string name)
    {
        Assert.Equal(code, QUtil.GetCountryCodeByPhoneLang(device));
        Assert.Equal(language, QUtil.GetLangCountryByCode(code));
        Assert.Equal(name, QUtil.GetNameCountryByCode(code));
        Assert.Equal(name, QUtil.GetNameCountryByCode($"{language}"));
    }

    [Theory]
    [InlineData("de", "English"), InlineData("", "English"), InlineData("TUR", "Turkish"), InlineData("BRA_POR", "Portuguese")]
    public void Unknown_countries_use_English(string code, string name)
    {
        Assert.Equal(US, QUtil.GetLangCountryByCode(code));
        Assert.Equal(name, QUtil.GetNameCountryByCode(code));
    }
}
