using Morvane.Engine;

namespace QProject;

/// <summary>
/// The item exchange: zombies drop items for a limited time, which can be exchanged for
/// rewards. Each reward can be claimed once.
/// </summary>
public sealed class EventController : Component
{
    public EventItemController[] listEventItems = [];
    public Label numberItemsCollected, dropItemIn;
    public EventDialog eventDialog;

    /// <summary>Picture of the item that drops. It replaces the sprite that the game has for it.</summary>
    public PictureWidget iconItem;

    [Runtime] public Texture? iconEventTex;

    [Runtime] public EventData? eventData;

    static Dictionary<string, int> Items => Record.eventItems;

    public bool isActive() => eventData is { isActive: true };

    public void SetData(EventData data) => eventData = data;

    public void SetIconEvent(Texture icon)
    {
        iconEventTex = icon;
        ShowItemImage(iconItem, icon);
        UpdateRequireList();
    }

    internal static void ShowItemImage(PictureWidget widget, Texture image)
    {
        widget.Picture = image;
        widget.Transform.Parent!.SceneObject.GetComponent<Sprite>()!.SpriteName = "";
    }

    /// <summary>Called when a gift drops in a battle. Returns whether it is an item of the event, and counts the item.</summary>
    public bool DropEventItem()
    {
        if (eventData is not { isActive: true, DropTicksLeft: >= 0 } data || QSystem.random.Range(0, 100) > data.droppingRate)
            return false;
        Items[data.currentIdEventItem] = Items.GetValueOrDefault(data.currentIdEventItem) + 1;
        return true;
    }

    public void ShowEvent()
    {
        eventDialog.SceneObject.SetActive(false);
        if (!isActive())
            return;
        if (Game.subMapState == SubMapState.MAP_STATE_NONE)
            Game.subMapState = SubMapState.MAP_STATE_EVENT;
        Screens.ShowShow(SceneObject);
        eventDialog.SceneObject.SetActive(false);
        numberItemsCollected.Text = QUtil.GetStringFormatNum(Items.GetValueOrDefault(eventData!.currentIdEventItem));
        UpdateRequireList();
    }

    void UpdateRequireList()
    {
        var rewards = eventData?.requireList ?? [];
        for (int i = 0; i < listEventItems.Length; i++)
        {
            listEventItems[i].SceneObject.SetActive(i < rewards.Count);
            if (i < rewards.Count)
                listEventItems[i].UpdateValue(this, rewards[i]);
        }
    }

    [Message]
    public void HideEvent()
    {
        if (Game.subMapState == SubMapState.MAP_STATE_EVENT)
            Game.subMapState = SubMapState.MAP_STATE_NONE;
        Screens.HideHide(SceneObject);
    }

    protected override void OnFrame()
    {
        if (eventData is { isActive: true } data)
            dropItemIn.Text = QUtil.TimeToString(Math.Max(0, data.DropTicksLeft));
    }
}
