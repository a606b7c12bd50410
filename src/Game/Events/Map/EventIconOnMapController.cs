using Morvane.Engine;

namespace QProject;

/// <summary>The item exchange on the map: a tag with the time that is left, as long as things can be exchanged.</summary>
public sealed class EventIconOnMapController : Component
{
    static readonly PerRun<string?> given = new(() => null);

    /// <summary>An exchange for this run, in place of the one that is saved.</summary>
    public static string? GivenDescription { get => given.Value; set => given.Value = value; }

    public MapMarker labTime;

    [Runtime] public EventData? eventData;

    long shownSecond = -1;

    protected override void OnFirstFrame()
    {
        if ((GivenDescription ?? Record.dataEvent) is { Length: > 0 } text)
            SetData(text);
    }

    /// <summary>Takes over a description. One that is over, or makes no sense, shows nothing.</summary>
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

    public void SetSpriteIcon(Picture sprite) => labTime.Picture = sprite;

    protected override void OnFrame()
    {
        if (eventData is not { isActive: true } data)
            return;
        long left = data.LeftToExchange;
        if (left < 0)
        {
            data.isActive = false;
            labTime.SceneObject.SetActive(false);
        }
        else if (left / TimeSpan.TicksPerSecond != shownSecond)
        {
            shownSecond = left / TimeSpan.TicksPerSecond;
            (labTime.Text, labTime.Note) = (QUtil.GetString(TextId.Exchange), QUtil.TimeToStringFull(left));
        }
    }
}
