using Morvane.Engine;

namespace QProject;

// The pictures of an item exchange lie in the web. As long as they are not there, the game's own stand for them.
public sealed partial class QSystem
{
    /// <param name="mapIcon">The address of the picture on the map's tag.</param>
    /// <param name="eventItemIcon">The address of the picture of the things that drop.</param>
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

    /// <summary>Null for what is no picture.</summary>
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
