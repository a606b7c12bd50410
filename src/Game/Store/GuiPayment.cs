using Morvane.Engine;

namespace QProject;

/// <summary>
/// The store, a window over the map. The other files hold its tabs with their packs, what the player has of what they sell, and what is
/// sold for gold and cash.
/// </summary>
public sealed partial class GuiPayment : Component, ICatchesUp
{
    /// <summary>The tab that a caller asks for.</summary>
    public enum BankShopTab { Pack = 0, PayMoney = 1, GameMoney = 2, Item = 3, Extra = 4 }

    /// <summary>The tab on show.</summary>
    public enum TabIndex { Pack = 0, Gold = 1, Cash = 2, Item = 3, Extra = 4, Skin = 5 }

    /// <summary>The tab of skins counts as new on so many visits.</summary>
    const int VisitsUntilKnown = 4;

    TabIndex curTagIndex;

    /// <summary>The boost for which the player came, by its number in the shop; 0 for none.</summary>
    int idItemBuy;

    /// <summary>Called once, when the window is made.</summary>
    public void Init()
    {
        SceneObject.SetActiveWithChildren(false);
        AddCallback();
    }

    void AddCallback()
    {
        Game.AidKitCountChange += AidKitCountChange;
        Game.GrenadesCountChange += GrenadesCountChange;
        Game.InventoryBoostItemChange += InventoryBoostItemChange;
        LoadingManager.instance.LoadingSceneStart += LoadingSceneStart;
    }

    /// <param name="boost">With the tab of boosts: the one to point at, by its number in the shop.</param>
    public void ShowPayment(BankShopTab type, int boost = 0)
    {
        if (Game.subMapState == SubMapState.MAP_STATE_NONE)
            Game.subMapState = SubMapState.MAP_STATE_BANK;
        Screens.ShowShow(SceneObject);
        ReadyShowPayment(type, boost);
        Deeds.StoreEntered();
    }

    void ReadyShowPayment(BankShopTab type, int boost)
    {
        if (type == BankShopTab.Extra && boost != 0)
            idItemBuy = boost;
        curTagIndex = (TabIndex)type;
        RefreshShowTag();
    }

    /// <summary>What the player came for is taken along at once, if it was bought.</summary>
    [Message]
    public void OnCloseClick()
    {
        if (Game.subMapState == SubMapState.MAP_STATE_BANK)
            Game.subMapState = SubMapState.MAP_STATE_NONE;
        Screens.HideHide(SceneObject);
        int wanted = idItemBuy;
        idItemBuy = 0;
        if (wanted != 0)
            Screens.battleEquip.AutoUseBoost(wanted);
    }

    /// <summary>Nobody shops on the way into a battle.</summary>
    void LoadingSceneStart()
    {
        if (Game.curSceneID != SceneID.Map && SceneObject.ActiveSelf)
            OnCloseClick();
    }
}
