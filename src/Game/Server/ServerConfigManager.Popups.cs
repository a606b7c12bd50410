using Morvane.Engine;

namespace QProject;

// The server's own pop-up: its link, and its image, which is downloaded later.
public sealed partial class ServerConfigManager
{
    public bool hasSpecialPopupFromServer;
    public string countriesForPopup = "";
    public DateTime beginSpecialPopupTimer;
    public long specialPopupRemainTimeInMilliseconds;
    /// <summary>A web address, or a code for a screen of the game, such as GOTOSHOP.</summary>
    public string popupActionLink = "";
    /// <summary>Whether it announces a sale in which the permanent packs have other prices.</summary>
    public bool isPopupEventSaleOffNewYear;
    [Runtime] public Texture? popupImage;
    [Runtime] public SpecialPopupRules? popupImageRules;

    /// <summary>Remaining time in ticks; negative once it has ended.</summary>
    public long GetRemainTicksOfCurrentSpecialPopup() => Left(beginSpecialPopupTimer, specialPopupRemainTimeInMilliseconds);

    /// <summary>Downloads the pop-up's image and layout, which are in a separate bundle.</summary>
    IEnumerator<Wait> DownloadPopupImage()
    {
        yield return DownloadManager.instance.WaitDownload(NetworkInfos.CDN_FILE_POPUP_IMAGE);
        if (DownloadManager.instance.GetWWW(NetworkInfos.CDN_FILE_POPUP_IMAGE) is not { } bundle)
            yield break;
        popupImage = bundle.Texture("contentImg");
        popupImageRules = new SpecialPopupRules(bundle) is { isInited: true } rules ? rules : null;
    }
}
