using System.Text.Json.Nodes;
using Morvane.Engine;

namespace QProject;

// News for all players, from a JSON text that the operator of a server can provide: the latest build, and a pop-up with an
// image from the web and a link. The server's own offers have a banner instead (EventNotiPopup).
public sealed partial class QSystem
{
    /// <summary>The text has one entry per mobile platform. The game uses the first, as it does for its server.</summary>
    const int PlatformIndex = 0;

    const float PopupDelaySeconds = 0.1f, RetryPopupSeconds = 1;

    /// <summary>The pop-up.</summary>
    public SceneObject goPopup;

    /// <summary>Shows the image of the pop-up.</summary>
    public PictureWidget popupTex;

    /// <summary>Number of the latest build.</summary>
    [Runtime] public int serverVersion;
    [Runtime] public bool isHasPopup;

    /// <summary>Address of the pop-up's image, and of the page that it opens.</summary>
    [Runtime] public string imageURL = "", destURL = "";

    /// <summary>
    /// Applies the news from a JSON text, and downloads the image of its pop-up. An invalid text changes nothing.
    /// </summary>
    public void SetCommonConfig(string json)
    {
        if (string.IsNullOrEmpty(json))
            return;
        try
        {
            var config = JsonNode.Parse(json.Trim())!;
            (serverVersion, isHasPopup, imageURL, destURL) = (
                SavedText.ParseInt(GetPlatformValue(config, "version")),
                bool.Parse(GetPlatformValue(config, "popup")),
                GetPlatformValue(config, "imageurl"),
                GetPlatformValue(config, "desturl"));
        }
        catch (Exception error) when (EventDescription.IsInvalidInput(error))
        {
            Log.Error($"The news cannot be read: {error.Message}");
            return;
        }
        if (isHasPopup)
            StartRoutine(DownloadPopup(imageURL));
    }

    static string GetPlatformValue(JsonNode config, string key) => config[key]![PlatformIndex]!.ToString();

    /// <summary>Opens the pop-up only if its image can be downloaded.</summary>
    IEnumerator<Wait> DownloadPopup(string url)
    {
        var request = WebRequest.Get(url);
        yield return Wait.Of(request);
        if (request.Error != null || DecodeTexture(request.Bytes, url) is not { } texture)
            yield break;
        popupTex.Picture = texture;
        StartRoutine(DelayShowPopup(PopupDelaySeconds));
    }

    /// <summary>Opens the pop-up after a delay, but not in battles or before the end of the tutorial.</summary>
    IEnumerator<Wait> DelayShowPopup(float seconds)
    {
        yield return Wait.Seconds(seconds);
        while (gameCurState == GameState.GAME_STATE_LOADING_MAP)
            yield return Wait.Seconds(RetryPopupSeconds);
        if (userData.tutorialStep >= Tables.configTutorial.GetEndTuto() && gameCurState <= GameState.GAME_STATE_MAP)
            goPopup.SetActive(true);
    }

    [Message] public void ClosePopupClick() => goPopup.SetActive(false);

    [Message]
    public void GoToPopup()
    {
        ClosePopupClick();
        if (destURL != "")
            Device.OpenLink(destURL);
    }
}
