using System.Text.Json.Nodes;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// News for all players in a text that whoever runs a server may hand out: the newest build, and a pop-up with a picture from the web
/// that leads to a page. The server's own offers have a banner (<see cref="EventNotiPopup"/>).
/// </summary>
public sealed partial class QSystem
{
    /// <summary>The text has an entry for each kind of phone; the game counts as the first, as it does for its server.</summary>
    const int PlatformInConfig = 0;

    const float UntilPopup = 0.1f, UntilNextTry = 1;

    /// <summary>The pop-up, and the place of its picture.</summary>
    public SceneObject goPopup;
    public PictureWidget popupTex;

    /// <summary>The newest build.</summary>
    [Runtime] public int serverVersion;
    [Runtime] public bool isHasPopup;

    /// <summary>Where its picture lies, and where it leads.</summary>
    [Runtime] public string imageURL = "", destURL = "";

    /// <summary>Takes over such a text, and fetches the picture of its pop-up. One that cannot be read changes nothing.</summary>
    public void SetCommonConfig(string json)
    {
        if (string.IsNullOrEmpty(json))
            return;
        try
        {
            var text = JsonNode.Parse(json.Trim())!;
            (serverVersion, isHasPopup, imageURL, destURL) =
                (SavedText.Int(Of(text, "version")), bool.Parse(Of(text, "popup")), Of(text, "imageurl"), Of(text, "desturl"));
        }
        catch (Exception error) when (EventDescription.IsFault(error))
        {
            Log.Error($"The news cannot be read: {error.Message}");
            return;
        }
        if (isHasPopup)
            StartRoutine(DownloadPopup(imageURL));
    }

    static string Of(JsonNode text, string key) => text[key]![PlatformInConfig]!.ToString();

    /// <summary>Without its picture there is no pop-up.</summary>
    IEnumerator<Wait> DownloadPopup(string url)
    {
        var request = WebRequest.Get(url);
        yield return Wait.Of(request);
        if (request.Error != null || ReadPicture(request.Bytes, url) is not { } picture)
            yield break;
        popupTex.Picture = picture;
        StartRoutine(DelayShowPopup(UntilPopup));
    }

    /// <summary>Shows the news later: they keep away from battles, and from players who still learn the game.</summary>
    IEnumerator<Wait> DelayShowPopup(float seconds)
    {
        yield return Wait.Seconds(seconds);
        while (gameCurState == GameState.GAME_STATE_LOADING_MAP)
            yield return Wait.Seconds(UntilNextTry);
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
