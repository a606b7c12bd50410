using Morvane.Engine;

namespace QProject;

/// <summary>
/// The store, a window over the map. The other files of this class contain its tabs with their packs, what the player
/// already has, and purchases for gold and cash.
/// </summary>
public sealed partial class GuiPayment : Component, IRefreshable
{
    /// <summary>The tab that a caller requests.</summary>
    public enum BankShopTab { Pack = 0, PayMoney = 1, GameMoney = 2, Item = 3, Extra = 4 }

    /// <summary>The open tab.</summary>
    public enum TabIndex { Pack = 0, Gold = 1, Cash = 2, Item = 3, Extra = 4, Skin = 5, Total = 6 }

    /// <summary>Number of visits after which the tab of skins no longer counts as new.</summary>
    const int VisitsWhileNew = 4;

    TabIndex curTagIndex;

    /// <summary>The boost for which the player came, by its number in the shop; 0 for none.</summary>
    int idItemBuy;

    /// <summary>Called once, when the window is created.</summary>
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

    /// <param name="boost">For the tab of boosts: the one to highlight, by its number in the shop.</param>
    public void ShowPayment(BankShopTab type, int boost = 0)
    {
        if (Game.subMapState == SubMapState.MAP_STATE_NONE)
            Game.subMapState = SubMapState.MAP_STATE_BANK;
        Screens.ShowShow(SceneObject);
        ReadyShowPayment(type, boost);
        PlayerActions.StoreEntered();
    }

    void ReadyShowPayment(BankShopTab type, int boost)
    {
        if (type == BankShopTab.Extra && boost != 0)
            idItemBuy = boost;
        curTagIndex = (TabIndex)type;
        RefreshShowTag();
    }

    /// <summary>
    /// Closes the store. If the player came for a boost and has bought it, it is picked for the battle at once.
    /// </summary>
    [Message]
    public void OnCloseClick()
    {
        if (Game.subMapState == SubMapState.MAP_STATE_BANK)
            Game.subMapState = SubMapState.MAP_STATE_NONE;
        Screens.HideHide(SceneObject);
        int itemId = idItemBuy;
        idItemBuy = 0;
        if (itemId != 0)
            Screens.battleEquip.AutoUseBoost(itemId);
    }

    /// <summary>Closes the store when a battle is loaded.</summary>
    void LoadingSceneStart()
    {
        if (Game.curSceneID != SceneID.Map && SceneObject.ActiveSelf)
            OnCloseClick();
    }
}
