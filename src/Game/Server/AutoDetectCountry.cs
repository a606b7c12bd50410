namespace QProject;

/// <summary>Finds out where the player is. Until that is known the language of the player's system counts.</summary>
public sealed class AutoDetectCountry : SingletonMono<AutoDetectCountry>
{
    public void StartGetCountryCode()
    {
        var game = QSystem.instance;
        if (string.IsNullOrEmpty(game.userData.countryCode))
            game.ResetLangByPhoneLang();
    }
}
