namespace QProject;

/// <summary>A reel of the gift machine as it stands or turns.</summary>
public sealed class SpinItem
{
    /// <summary>It turns.</summary>
    public bool isActive;

    /// <summary>The button for a free spin is the one to show.</summary>
    public bool isFree = true;

    public int nOfItems;
    public float maxSpeed, curSpeed;
    public List<ConfigTGItemData> configItems = [];

    /// <summary>A cell for each gift, and the first three once more: so the reel turns without a gap.</summary>
    public List<ControlTimingGiftItem> giftItems = [];
    public SpinState curstate;

    /// <summary>The gift between the notches.</summary>
    public int curItemID = 1;

    /// <summary>The gift that was drawn.</summary>
    public int targetItemID = -1;

    /// <summary>Gifts that still pass before it may rest.</summary>
    public int loopCount;

    /// <summary>Seconds in the first and in the last phase.</summary>
    public float curStartTime, curEndTime;
}
