namespace QProject;

/// <summary>Translations of the texts that stand on the screens in English.</summary>
public sealed class ConfigLocalizeStatic : TextTable
{
    /// <summary>
    /// What to show for an English text. The start menu stays English until the player has chosen a language, unless the
    /// caller insists.
    /// </summary>
    public string GetCurLocalizeText(string curE, bool isForceLang = false, Country_Use_Lang langForce = Country_Use_Lang.None)
    {
        var system = SingletonMono<QSystem>.instance;
        if (!system.isClickPlay && !isForceLang)
            return curE;
        var language = isForceLang && langForce != Country_Use_Lang.None ? langForce : system.langUseByCountry;
        if (language is Country_Use_Lang.None or Country_Use_Lang.US)
            return curE;
        var tables = ConfigManager.instance;
        var text = GetConfigByTextE(curE)
            ?? tables.configResourceString.GetConfigByTextE(curE)
            ?? tables.configResourceString_CDN.GetConfigByTextE(curE);
        return text == null ? curE : text.In(language);
    }
}
