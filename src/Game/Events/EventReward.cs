namespace QProject;

/// <summary>A reward of a live event.</summary>
public sealed class EventReward
{
    public int id, number, itemId, itemValue;
    public LazyEventRewardEnum type;

    /// <param name="id">A <see cref="LazyEventRewardEnum"/>, or a number that also contains the id of the gun or glove.</param>
    public EventReward(int id, int number)
    {
        (this.id, this.number, type) = (id, number, (LazyEventRewardEnum)id);
        if (LazyEventController.GetRewardDetail(id, out var kind, out int item, out int skin))
            (type, itemId, itemValue) = (kind, item, skin);
    }
}
