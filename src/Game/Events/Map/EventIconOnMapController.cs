using Morvane.Engine;

namespace QProject;

/// <summary>
/// The tag of the item exchange on the map. It shows the time left, and is visible as long as items can be exchanged.
/// </summary>
public sealed class EventIconOnMapController : Component
{
    static readonly PerRun<string?> descriptionOverride = new(() => null);

    /// <summary>An exchange for this run that replaces the saved one.</summary>
    public static string? DescriptionOverride { get => descriptionOverride.Value; set => descriptionOverride.Value = value; }

    public MapMarker labTime;

    [Runtime] public EventData? eventData;

    long shownSecond = -1;

    protected override void OnFirstFrame()
    {
        if ((DescriptionOverride ?? Record.dataEvent) is { Length: > 0 } text)
            SetData(text);
    }

    /// <summary>Saves a description and shows the exchange, unless it has ended or is invalid.</summary>
    public void SetData(string text)
    {
        Record.dataEvent = text;
        eventData = new EventData(text);
        if (!eventData.isActive)
            return;
        labTime.SceneObject.SetActive(true);
        Game.DownloadResourceForEvent(eventData.mapIcon, eventData.eventItemIcon);
        Screens.eventController.SetData(eventData);
    }

    public void SetSpriteIcon(Texture sprite) => labTime.Picture = sprite;

    protected override void OnFrame()
    {
        if (eventData is not { isActive: true } data)
            return;
        long remaining = data.ExchangeTicksLeft;
        if (remaining < 0)
        {
            data.isActive = false;
            labTime.SceneObject.SetActive(false);
        }
        else if (remaining / TimeSpan.TicksPerSecond != shownSecond)
        {
            shownSecond = remaining / TimeSpan.TicksPerSecond;
            (labTime.Text, labTime.Note) = (QUtil.GetString(TextId.Exchange), QUtil.TimeToStringFull(remaining));
        }
    }
}
