namespace QProject;

/// <summary>A dialog that waits for the map.</summary>
public sealed class PopupObject
{
    public required Action<object[]> CallPopup;
    public PopupController.POPUP_NAME PopupName;
    public PopupController.POPUP_TYPE PopupType;
    public PopupController.DISPLAY_TYPE DisplayType;
    public object[] Parameters = [];

    /// <summary>Seconds of a free map at the head of the queue before it opens.</summary>
    public float Delay;

    /// <summary>Offers of packs: of two that lie side by side only one stays.</summary>
    public bool IsPack => PopupName is >= PopupController.POPUP_NAME.STARTERPACK and <= PopupController.POPUP_NAME.PROMOTIONPACK;

    /// <summary>Says something about the battle before it, and nothing after the next one.</summary>
    public bool IsOfLastBattle => PopupName is PopupController.POPUP_NAME.WATCHVIDEOADS or PopupController.POPUP_NAME.UPGRADEGUN;

    public void Open() => CallPopup(Parameters);

    /// <summary>What the offered pack costs; null for an offer that does not say which pack it is.</summary>
    public float? Price
    {
        get
        {
            if (Parameters is not [RecommendPackMng.TYPE kind, int list, int index]
                || RecommendPackMng.GetConfigRecommendSet(kind)?.PacksOf(list) is not { Count: > 0 } packs)
                return null;
            return index >= 0 && index < packs.Count ? packs[index].price : packs.Min(pack => pack.price);
        }
    }
}
