namespace QProject;

/// <summary>The state of a reel of the gift machine.</summary>
public sealed class SpinItem
{
    /// <summary>Whether the reel is spinning.</summary>
    public bool isActive;

    /// <summary>Whether to show the button for a free spin.</summary>
    public bool isFree = true;

    public int nOfItems;
    public float maxSpeed, curSpeed;
    public List<ConfigTGItemData> configItems = [];

    /// <summary>A cell for each gift, and the first three again, so that the reel spins without a gap.</summary>
    public List<ControlTimingGiftItem> giftItems = [];
    public SpinState curstate;

    /// <summary>Index of the gift between the notches.</summary>
    public int curItemID = 1;

    /// <summary>Index of the gift that was drawn.</summary>
    public int targetItemID = -1;

    /// <summary>Number of gifts that still have to pass before the reel can stop.</summary>
    public int loopCount;

    /// <summary>Elapsed seconds of the first and of the last phase.</summary>
    public float curStartTime, curEndTime;
}
