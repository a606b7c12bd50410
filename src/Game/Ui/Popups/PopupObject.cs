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

    /// <summary>Wants the player's money or gold.</summary>
    public bool IsSale => IsPack || PopupName is PopupController.POPUP_NAME.SALEOFFBOOST or PopupController.POPUP_NAME.SALEOFFGUN;

    /// <summary>Would not come again: news of a mode, a cheaper gun after defeats, and the pack whose skin was lent.</summary>
    public bool IsOnlyChance => PopupName is PopupController.POPUP_NAME.NEWFEATURE or PopupController.POPUP_NAME.SALEOFFGUN
        || (PopupName == PopupController.POPUP_NAME.STARTERPACK && Game.ShowStarterPackOffer);

    /// <summary>How long a sale waits for the last one. A new starter offer is there for a day only.</summary>
    public int DaysAfterSale => IsOnlyChance ? 0
        : Parameters is [RecommendPackMng.TYPE.STARTER, int offer, ..] && !UninvitedSale.HasShown(offer) ? 1
        : UninvitedSale.DaysBetween;

    /// <summary>News, gifts and offers; what comes before them answers something that the player has done, or asks about the record.</summary>
    public bool IsUninvited => PopupName >= PopupController.POPUP_NAME.DAILYREWARD;

    /// <summary>Says something about the battle before it, and nothing after the next one.</summary>
    public bool IsOfLastBattle => PopupName is PopupController.POPUP_NAME.WATCHVIDEOADS or PopupController.POPUP_NAME.UPGRADEGUN;

    /// <summary>The lowest opens first. What would not come again waits for the gifts of a day, and for nothing else that nobody asked for.</summary>
    public int Rank => (int)(IsOnlyChance ? PopupController.POPUP_NAME.EVENTLOGINREWARD : PopupName);

    /// <summary>What a new day brings: gifts, and the event that has begun.</summary>
    public bool IsOfDay => PopupName is >= PopupController.POPUP_NAME.DAILYREWARD and <= PopupController.POPUP_NAME.EVENTLOGINREWARD;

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
