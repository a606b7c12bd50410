namespace QProject;

/// <summary>A dialog in the queue.</summary>
public sealed class PopupObject
{
    public required Action<object[]> CallPopup;
    public PopupController.POPUP_NAME PopupName;
    public PopupController.POPUP_TYPE PopupType;
    public PopupController.DISPLAY_TYPE DisplayType;
    public object[] Parameters = [];

    /// <summary>Seconds that it waits on a free map, once it is first in the queue.</summary>
    public float Delay;

    /// <summary>Whether it offers a pack. Of two such offers in a row only one stays.</summary>
    public bool IsPack => PopupName is >= PopupController.POPUP_NAME.STARTERPACK and <= PopupController.POPUP_NAME.PROMOTIONPACK;

    /// <summary>Whether it is about the last battle, and pointless after the next one.</summary>
    public bool IsAboutLastBattle => PopupName is PopupController.POPUP_NAME.WATCHVIDEOADS or PopupController.POPUP_NAME.UPGRADEGUN;

    public void Open() => CallPopup(Parameters);

    /// <summary>Price of the offered pack; null if the offer does not say which pack it is.</summary>
    public float? Price
    {
        get
        {
            if (Parameters is not [RecommendPackMng.TYPE kind, int list, int index]
                || RecommendPackMng.GetConfigRecommendSet(kind)?.GetPacks(list) is not { Count: > 0 } packs)
                return null;
            return index >= 0 && index < packs.Count ? packs[index].price : packs.Min(pack => pack.price);
        }
    }
}
