using Morvane.Engine;

namespace QProject;

/// <summary>
/// Detects the player's country, for offers and events that are limited to some countries. It comes from a web service, or
/// else from the system's region. The language comes from the system.
/// </summary>
public sealed class AutoDetectCountry : SingletonMono<AutoDetectCountry>
{
    /// <summary>Whether the detection has ended, successfully or not.</summary>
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
            SetCountry(Device.Region);
        }
        else
        {
            var request = WebRequest.Get(NetworkInfos.COUNTRY_SERVICE);
            yield return Wait.Of(request);
            if (request.Error != null)
                Log.Error($"The player's country could not be determined: {request.Error}");
            else
                SetCountry(RecordJson.GetText((HttpClient.ReadJson(request.Text.Trim()) as System.Text.Json.Nodes.JsonObject)?["countryCode"]));
        }
        completedGetCountryCode = true;
    }

    /// <summary>Accepts only codes of two capital letters.</summary>
    static void SetCountry(string? code)
    {
        if (code is not { Length: 2 } || !code.All(char.IsAsciiLetterUpper))
            return;
        Game.countryAutoDetect = code;
        Game.isAutoCountry = true;
    }
}
