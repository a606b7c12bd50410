using Morvane.Engine;

namespace QProject;

/// <summary>
/// Finds out where the player is, for offers and events that are not for everybody: a service says so, or else the player's system. Its
/// language decides what he reads.
/// </summary>
public sealed class AutoDetectCountry : SingletonMono<AutoDetectCountry>
{
    /// <summary>The search has ended, whether or not it found something.</summary>
    [Runtime] public bool completedGetCountryCode;

    public void StartGetCountryCode()
    {
        if (string.IsNullOrEmpty(Record.countryCode))
            Game.ResetLangByPhoneLang();
        StartRoutine(GetCountryCode());
    }

    IEnumerator<Wait> GetCountryCode()
    {
        if (NetworkInfos.COUNTRY_SERVICE == "")
        {
            Take(Device.Region);
        }
        else
        {
            var request = WebRequest.Get(NetworkInfos.COUNTRY_SERVICE);
            yield return Wait.Of(request);
            if (request.Error != null)
                Log.Error($"The player's country could not be determined: {request.Error}");
            else
                Take(RecordJson.Text((HttpClient.ReadJson(request.Text.Trim()) as System.Text.Json.Nodes.JsonObject)?["countryCode"]));
        }
        completedGetCountryCode = true;
    }

    /// <summary>Anything but two capital letters is no country.</summary>
    static void Take(string? code)
    {
        if (code is not { Length: 2 } || !code.All(char.IsAsciiLetterUpper))
            return;
        Game.countryAutoDetect = code;
        Game.isAutoCountry = true;
    }
}
