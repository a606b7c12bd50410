using Morvane.Engine;

namespace QProject;

// The boosts for the coming battle. A picked boost is taken from the record at once, and returned if the player does not
// enter the battle.
public sealed partial class BattleEquip
{
    /// <summary>The boosts, indexed by number.</summary>
    public List<InventoryBoostControl> arrIBoostCtrl = [];

    /// <summary>The marker that covers each boost while it is picked, with the same index.</summary>
    public List<EquippedBoostControl> arrEBoostCtrl = [];

    public Label lbNameBoost, lbDetailBoost;
    public SceneObject hintDialog;

    /// <summary>The boost that was clicked last.</summary>
    [Runtime] public InventoryBoostControl? curInvtBoostControl;

    void InitBoosts()
    {
        foreach (var boost in arrIBoostCtrl)
            boost.battleEquip = this;
        foreach (var marker in arrEBoostCtrl)
            marker.battleEquip = this;
    }

    public void InventoryBoostItemChange()
    {
        foreach (var boost in arrIBoostCtrl)
            boost.ResetBoost();
    }

    /// <summary>
    /// Called when a boost is clicked. Picks it, or opens the store if the player has none, and shows its description.
    /// </summary>
    public void UpdateBoost(InventoryBoostControl clicked)
    {
        curInvtBoostControl = clicked;
        if (Game.CheckHaveBoostItems((BoostItems)clicked.boostItem))
            BoostEquip(clicked.boostItem);
        else
            OpenStoreFor((BoostItems)clicked.boostItem);
        ShowDescription(clicked.boostItem);
    }

    /// <summary>Shows the name and description of a boost.</summary>
    public void ShowDescription(int boost)
    {
        lbNameBoost.Text = GetNameByBoostID(boost);
        lbDetailBoost.Text = PlayerController.BoostHints.GetValueOrDefault((BoostItems)boost) is { } hint ? QUtil.GetString(hint) : "";
    }

    /// <summary>Picks a boost, if the player has one and has not picked it yet.</summary>
    public void BoostEquip(int boost)
    {
        if (GetCellCanEquipBoost(boost) is not { } marker || !Game.SubBoostItems((BoostItems)boost, 1))
            return;
        Game.curBoostItemUsed[boost] = true;
        marker.Show(boost);
    }

    /// <summary>Returns the free marker of a boost; null if the player has none of it, or has already picked it.</summary>
    public EquippedBoostControl? GetCellCanEquipBoost(int boostItems)
    {
        if (!Game.CheckHaveBoostItems((BoostItems)boostItems) || arrEBoostCtrl.Exists(marker => marker.boostItem == boostItems))
            return null;
        int index = arrIBoostCtrl.FindIndex(boost => boost.boostItem == boostItems);
        return index >= 0 && arrEBoostCtrl[index].boostItem == EquippedBoostControl.Empty ? arrEBoostCtrl[index] : null;
    }

    /// <summary>Called when a picked boost is clicked. Returns it to the player.</summary>
    public void UpdateBoost(EquippedBoostControl clicked)
    {
        var boost = (BoostItems)clicked.boostItem;
        Game.curBoostItemUsed[(int)boost] = false;
        if (!boost.IsLendable())
        {
            Game.AddBoostItems(boost, 1, invi: true);
        }
        else if (Game.GetRemainBoostItemValue(boost) < 1)
        {
            // Only a lent boost was deducted. Lendable boosts that the player owns are not used up.
            Game.boostUsedInBattle.Remove(boost);
            Game.AddBoostItemTrial(boost, 1);
        }
        lbNameBoost.Text = lbDetailBoost.Text = "";
        clicked.Show(EquippedBoostControl.Empty);
    }

    /// <summary>Clears the markers of a boost without returning it, because its timed loan has ended.</summary>
    public void UnHighlightBoost(int boost)
    {
        foreach (var marker in arrEBoostCtrl)
            if (marker.boostItem == boost)
                marker.Show(EquippedBoostControl.Empty);
    }

    /// <summary>
    /// Clears the picked boosts and the ticket without returning them, because they were used in the last battle.
    /// </summary>
    public void ClearBoosts()
    {
        Array.Clear(Game.curBoostItemUsed);
        Game.miniGameWithTicket = null;
        foreach (var marker in arrEBoostCtrl)
            marker.Show(EquippedBoostControl.Empty);
    }

    static void OpenStoreFor(BoostItems boost) =>
        Screens.guiPayment.ShowPayment(GuiPayment.BankShopTab.Extra, GetIdItemByBoostID((int)boost));

    [Message] public void OnBuyGreClick() => Screens.guiPayment.ShowPayment(GuiPayment.BankShopTab.Item);
    [Message] public void OnBuyAidClick() => Screens.guiPayment.ShowPayment(GuiPayment.BankShopTab.Item);

    /// <summary>Called when the store has closed. Picks the boost that was clicked last, if the player now has it.</summary>
    public void AutoUseBoost(int idItem)
    {
        if (curInvtBoostControl is { } chosen && GetIdItemByBoostID(chosen.boostItem) == idItem
            && Game.GetRemainBoostItemValue((BoostItems)chosen.boostItem) > 0)
            UpdateBoost(chosen);
    }

    /// <summary>Returns the number of a boost in the store and in packs; 0 if there is none.</summary>
    public static int GetIdItemByBoostID(int boostID) =>
        (BoostItems)boostID is > BoostItems.None and < BoostItems.Count ? boostID + QSystem.FirstBoostShopId : 0;

    public static string GetNameByBoostID(int boostID) =>
        Tables.configBasicGamePack.GetConfigByTypeA((byte)GetIdItemByBoostID(boostID)) is { } pack
            ? QUtil.GetString(pack.idText)
            : "";

    [Message] public void OnHintClick() => hintDialog.SetActive(!hintDialog.ActiveSelf);
}
