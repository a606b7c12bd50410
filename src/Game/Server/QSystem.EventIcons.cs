using Morvane.Engine;

namespace QProject;

// Downloads the icons of an item exchange. Until then, the game's own icons are shown.
public sealed partial class QSystem
{
    /// <param name="mapIcon">Address of the event's icon on the map.</param>
    /// <param name="eventItemIcon">Address of the icon of the items that drop.</param>
    public void DownloadResourceForEvent(string mapIcon, string eventItemIcon) => StartRoutine(DownloadSprite(mapIcon, eventItemIcon));

    static IEnumerator<Wait> DownloadSprite(string mapIcon, string eventItemIcon)
    {
        foreach (var (address, show) in ((string, Action<Picture>)[])
            [(mapIcon, ShowOnMap), (eventItemIcon, Screens.eventController.SetIconEvent)])
        {
            if (address == "")
                continue;
            var request = WebRequest.Get(address);
            yield return Wait.Of(request);
            if (request.Error == null && ReadPicture(request.Bytes, address) is { } picture)
                show(picture);
        }
    }

    static void ShowOnMap(Picture icon) => GuiManager.FindMap()?.eventIconOnMapController.SetSpriteIcon(icon);

    /// <summary>Returns null if the data is not an image.</summary>
    static Picture? ReadPicture(byte[] content, string address)
    {
        try
        {
            return Picture.FromBytes(content);
        }
        catch (InvalidDataException error)
        {
            Log.Error($"{address}: {error.Message}");
            return null;
        }
    }
}
