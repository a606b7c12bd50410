using Morvane.Engine;

namespace QProject;

/// <summary>
/// Finds out where the player is, for offers and events that are not for everybody. The language of the player's system decides what he
/// reads.
/// </summary>
public sealed class AutoDetectCountry : SingletonMono<AutoDetectCountry>
{
    /// <summary>The search has ended, whether or not it found something.</summary>
    [Runtime] public bool completedGetCountryCode;

    public void StartGetCountryCode()
    {
        var game = QSystem.instance;
        if (string.IsNullOrEmpty(game.userData.countryCode))
            game.ResetLangByPhoneLang();
        StartRoutine(GetCountryCode());
    }

    IEnumerator<Wait> GetCountryCode()
    {
        if (NetworkInfos.COUNTRY_SERVICE != "")
        {
            var request = WebRequest.Get(NetworkInfos.COUNTRY_SERVICE);
            yield return Wait.Of(request);
            if (request.Error != null)
                Log.Error($"Nobody tells in which country this is: {request.Error}");
            else
                Take(request.Text);
        }
        completedGetCountryCode = true;
    }

    /// <summary>Takes two capital letters out of the answer; anything else is no country.</summary>
    public static void Take(string answer)
    {
        if (RecordJson.Text((HttpClient.ReadJson(answer.Trim()) as System.Text.Json.Nodes.JsonObject)?["countryCode"]) is not { Length: 2 } code || !code.All(char.IsAsciiLetterUpper))
            return;
        QSystem.instance.countryAutoDetect = code;
        QSystem.instance.isAutoCountry = true;
    }
}
