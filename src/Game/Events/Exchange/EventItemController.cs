using Morvane.Engine;

namespace QProject;

/// <summary>A reward of the item exchange, with the player's progress towards it.</summary>
public sealed class EventItemController : Component
{
    public Sprite iconReward;
    public Label numberReward, numberEventItem;
    public PictureWidget iconEventItem;
    public ProgressBar progressBar;
    public TagButton buttonChange;

    EventController eventController;
    EventItemData data;

    static Dictionary<string, int> Items => Record.eventItems;

    bool IsClaimed => Items.GetValueOrDefault(data.vitualIDEventItem) == 1;

    public void UpdateValue(EventController eventController, EventItemData data)
    {
        (this.eventController, this.data) = (eventController, data);
        iconReward.SpriteName = data.SpriteName;
        numberReward.Text = QUtil.GetStringFormatNum(data.numberReward);
        numberEventItem.Text = QUtil.GetStringFormatNum(data.numberEventItem);
        progressBar.Value = (float)Items.GetValueOrDefault(data.idEventItem) / data.numberEventItem;
        if (eventController.iconEventTex is { } icon)
            EventController.ShowItemImage(iconEventItem, icon);
        ShowButton();
    }

    void ShowButton()
    {
        buttonChange.GetComponent<Button>()!.Enabled = !IsClaimed && progressBar.Value >= 1;
        if (IsClaimed)
            buttonChange.Text = QUtil.GetString(TextId.RewardReceived);
    }

    [Message]
    public void BtnChangeClick()
    {
        if (IsClaimed || progressBar.Value < 1)
            return;
        Items[data.vitualIDEventItem] = 1;
        if (data.Reward is { } reward)
        {
            Game.Grant(reward, "item exchange", isShown: false);
            Game.trackingManager.OrNull()?.LogGA_Received(reward, TrackingManager.GAGameLocation.EVENT);
        }
        ShowButton();
        eventController.eventDialog.Show(data.SpriteName, data.numberReward);
    }
}
