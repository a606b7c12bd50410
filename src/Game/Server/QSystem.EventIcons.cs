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
        foreach (var (address, show) in ((string, Action<Texture>)[])
            [(mapIcon, ShowOnMap), (eventItemIcon, Screens.eventController.SetIconEvent)])
        {
            if (address == "")
                continue;
            var request = WebRequest.Get(address);
            yield return Wait.Of(request);
            if (request.Error == null && DecodeTexture(request.Bytes, address) is { } texture)
                show(texture);
        }
    }

    static void ShowOnMap(Texture icon) => GuiManager.FindMap()?.eventIconOnMapController.SetSpriteIcon(icon);

    /// <summary>Returns null if the data is not an image.</summary>
    static Texture? DecodeTexture(byte[] content, string address)
    {
        try
        {
            return Texture.FromBytes(content);
        }
        catch (InvalidDataException error)
        {
            Log.Error($"{address}: {error.Message}");
            return null;
        }
    }
}
