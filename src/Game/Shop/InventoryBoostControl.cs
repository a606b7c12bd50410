using Morvane.Engine;

namespace QProject;

/// <summary>
/// A boost that can be picked. Shows how many the player has, that it is owned forever, or how long it is still lent.
/// </summary>
public sealed class InventoryBoostControl : Component
{
    /// <summary>Maximum length of loans. If more time is left, the clock was turned back.</summary>
    static readonly TimeSpan maxRewardDuration = TimeSpan.FromDays(1), maxTrialDuration = TimeSpan.FromMinutes(10);

    /// <summary>A <see cref="BoostItems"/>.</summary>
    public int boostItem = -1;

    public Sprite icon;
    public Icon iconInfinity;
    public Label numlbBoost, lbTimeTrial;

    /// <summary>The price, which replaces the count if the player has none.</summary>
    public Amount price;

    [Runtime] public BattleEquip? battleEquip;

    /// <summary>The picture's name in the template.</summary>
    string iconName = "";

    BoostItems Boost => (BoostItems)boostItem;

    /// <summary>Whether the displayed price is that of a sale.</summary>
    bool isSalePriceShown;

    bool IsOnSale => Boost == BoostItems.NeverReload && Record.idBoostSale == boostItem && BoostSaleUI.SecondsLeft > 0;

    bool HasTimedLoan => Record.inventoryBoostItemTrialTime.ContainsKey(boostItem);

    protected override void OnCreated() => iconName = icon.SpriteName;

    /// <summary>
    /// When the screen opens, boosts that are owned forever or lent are picked
    /// automatically, because using them costs nothing.
    /// </summary>
    protected override void OnEnabled()
    {
        if (!Boost.IsLendable())
            return;
        Game.GetValueBoostItemToTracker(Boost, "A2", Game.GetRemainBoostItemValue(Boost));
        battleEquip.OrNull()?.BoostEquip(boostItem);
    }

    /// <summary>
    /// Called when the boost is clicked. Then its marker is under the mouse, where the second half
    /// of a double click would return the boost.
    /// </summary>
    [Message]
    public void InventoryClick()
    {
        battleEquip.OrNull()?.UpdateBoost(this);
        PointerEvents.IgnoreDoubleClick();
    }

    [Message]
    void OnHover(bool isOver)
    {
        if (isOver)
            battleEquip.OrNull()?.ShowDescription(boostItem);
    }

    public void ResetBoost()
    {
        int count = Game.GetRemainBoostItemValue(Boost);
        bool isOwned = Boost.IsLendable() && count > 0;
        Game.GetValueBoostItemToTracker(Boost, "A1", count);
        if (Boost.IsLendable() && !isOwned)
            count = Game.GetTimeOfTrialBoost(Boost);
        bool isTimed = HasTimedLoan;
        iconInfinity.SceneObject.SetActive(isOwned && !isTimed);
        lbTimeTrial.SceneObject.SetActive(isTimed);
        numlbBoost.SceneObject.SetActive(count > 0 && !isOwned);
        numlbBoost.Text = $"x{count}";
        ShowPrice(count == 0);
        icon.SpriteName = count == 0 ? iconName + "_disable" : iconName;
        if (!Boost.IsSold())
            Transform.Parent!.SceneObject.SetActive(count > 0);
    }

    void ShowPrice(bool isVisible)
    {
        var pack = isVisible ? GuiPayment.FindPack(BattleEquip.GetIdItemByBoostID(boostItem)) : null;
        price.SceneObject.SetActive(pack != null);
        if (pack == null)
            return;
        price.Icon = (PriceType)pack.priceType == PriceType.PriceTypePay ? "gold" : "cash";
        isSalePriceShown = IsOnSale;
        price.Text = QUtil.GetStringFormatNum(isSalePriceShown ? BoostSaleUI.SALE_OFF_PRICE_NORELOAD : (int)pack.newPrice);
    }

    protected override void OnFrame()
    {
        if (price.SceneObject.ActiveSelf)
        {
            if (isSalePriceShown != IsOnSale)
                ShowPrice(true);
            price.Color = Prices.IsTooHigh(price.Icon, price.Text) ? Palette.Blood : Palette.Bone;
        }
        if (!HasTimedLoan)
            return;
        var remaining = new TimeSpan(Record.inventoryBoostItemTrialTime[boostItem] - Clock.LocalNow.Ticks);
        if (remaining < TimeSpan.Zero || isCheat(remaining, Boost))
            EndLoan();
        else
            lbTimeTrial.Text = FormatCountdown(remaining);
    }

    /// <summary>Formats the remaining time, such as "0:9:5", or "1d:1:0:0" with days.</summary>
    public static string FormatCountdown(TimeSpan remaining) =>
        $"{(remaining.Days > 0 ? $"{remaining.Days}d:" : "")}{remaining.Hours}:{remaining.Minutes}:{remaining.Seconds}";

    /// <summary>Whether a loan has more time left than its reason ever grants.</summary>
    public static bool isCheat(TimeSpan remaining, BoostItems boost) =>
        (eBoostTrialReason)Record.inventoryBoostItemTrialReason.GetValueOrDefault((int)boost) switch
        {
            eBoostTrialReason.EndlessReward => remaining > maxRewardDuration,
            eBoostTrialReason.BoostTrial => remaining > maxTrialDuration,
            _ => false,
        };

    void EndLoan()
    {
        bool isTrial = Record.inventoryBoostItemTrialReason.GetValueOrDefault(boostItem) == (int)eBoostTrialReason.BoostTrial;
        if (Boost == BoostItems.NeverReload && isTrial)
            GuiManager.FindMap()?.RemoveNoReloadTrialIcon();
        Game.EndBoostItemTrial(Boost, "");
        Game.curBoostItemUsed[boostItem] = false;
        battleEquip.OrNull()?.UnHighlightBoost(boostItem);
        ResetBoost();
    }
}
