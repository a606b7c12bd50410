using Morvane.Engine;

namespace QProject;

/// <summary>
/// The boosts for the coming battle. One that is picked is taken from the record at once; whoever does not go into the battle
/// gets it back.
/// </summary>
public sealed partial class BattleEquip
{
    /// <summary>The boosts by their numbers, and over each the mark of a picked one.</summary>
    public List<InventoryBoostControl> arrIBoostCtrl = [];
    public List<EquippedBoostControl> arrEBoostCtrl = [];

    public Label lbNameBoost, lbDetailBoost;
    public SceneObject hintDialog;

    /// <summary>The boost that was touched last.</summary>
    [Runtime] public InventoryBoostControl? curInvtBoostControl;

    void InitBoosts()
    {
        foreach (var boost in arrIBoostCtrl)
            boost.battleEquip = this;
        foreach (var mark in arrEBoostCtrl)
            mark.battleEquip = this;
    }

    public void InventoryBoostItemChange()
    {
        foreach (var boost in arrIBoostCtrl)
            boost.ResetBoost();
    }

    /// <summary>A boost was touched: the player reads what it does, and takes it along or, without any, may buy some.</summary>
    public void UpdateBoost(InventoryBoostControl touched)
    {
        curInvtBoostControl = touched;
        if (Game.CheckHaveBoostItems((BoostItems)touched.boostItem))
            BoostEquip(touched.boostItem);
        else
            OpenStoreFor((BoostItems)touched.boostItem);
        Describe(touched.boostItem);
    }

    /// <summary>Says what a boost is called, and what it does.</summary>
    public void Describe(int boost)
    {
        lbNameBoost.Text = GetNameByBoostID(boost);
        lbDetailBoost.Text = PlayerController.BoostHints.GetValueOrDefault((BoostItems)boost) is { } hint ? QUtil.GetString(hint) : "";
    }

    /// <summary>Takes a boost along, if the player has one and has not picked it yet.</summary>
    public void BoostEquip(int boost)
    {
        if (GetCellCanEquipBoost(boost) is not { } mark || !Game.SubBoostItems((BoostItems)boost, 1))
            return;
        Game.curBoostItemUsed[boost] = true;
        mark.Show(boost);
    }

    /// <summary>The free mark over a boost that the player has; null when it is picked already.</summary>
    public EquippedBoostControl? GetCellCanEquipBoost(int boostItems)
    {
        if (!Game.CheckHaveBoostItems((BoostItems)boostItems) || arrEBoostCtrl.Exists(mark => mark.boostItem == boostItems))
            return null;
        int place = arrIBoostCtrl.FindIndex(boost => boost.boostItem == boostItems);
        return place >= 0 && arrEBoostCtrl[place].boostItem == EquippedBoostControl.Empty ? arrEBoostCtrl[place] : null;
    }

    /// <summary>A picked boost was touched: it is given back.</summary>
    public void UpdateBoost(EquippedBoostControl touched)
    {
        var boost = (BoostItems)touched.boostItem;
        Game.curBoostItemUsed[(int)boost] = false;
        if (!boost.IsLendable())
        {
            Game.AddBoostItems(boost, 1, true);
        }
        else if (Game.GetRemainBoostItemValue(boost) < 1)
        {
            Game.boostUsedInBattle.Remove(boost);
            Game.AddBoostItemTrial(boost, 1);
        }
        lbNameBoost.Text = lbDetailBoost.Text = "";
        touched.Show(EquippedBoostControl.Empty);
    }

    /// <summary>Takes the marks off a boost without giving anything back: what was lent for a time is over.</summary>
    public void UnHighlightBoost(int boost)
    {
        foreach (var mark in arrEBoostCtrl)
            if (mark.boostItem == boost)
                mark.Show(EquippedBoostControl.Empty);
    }

    /// <summary>Forgets the boosts that were picked, and the ticket: after a battle nothing is given back.</summary>
    public void ClearBoosts()
    {
        Array.Clear(Game.curBoostItemUsed);
        Game.ticketGame = null;
        foreach (var mark in arrEBoostCtrl)
            mark.Show(EquippedBoostControl.Empty);
    }

    static void OpenStoreFor(BoostItems boost) =>
        Screens.guiPayment.ShowPayment(GuiPayment.BankShopTab.Extra, GetIdItemByBoostID((int)boost));

    [Message] public void OnBuyGreClick() => Screens.guiPayment.ShowPayment(GuiPayment.BankShopTab.Item);
    [Message] public void OnBuyAidClick() => Screens.guiPayment.ShowPayment(GuiPayment.BankShopTab.Item);

    /// <summary>The store has closed: what was bought of the chosen boost is taken along.</summary>
    public void AutoUseBoost(int idItem)
    {
        if (curInvtBoostControl is { } chosen && GetIdItemByBoostID(chosen.boostItem) == idItem
            && Game.GetRemainBoostItemValue((BoostItems)chosen.boostItem) > 0)
            UpdateBoost(chosen);
    }

    /// <summary>The number by which store and packs know a boost; 0 for none.</summary>
    public static int GetIdItemByBoostID(int boostID) =>
        (BoostItems)boostID is > BoostItems.None and < BoostItems.Count ? boostID + QSystem.FirstBoostInShop : 0;

    public static string GetNameByBoostID(int boostID) =>
        Tables.configBasicGamePack.GetConfigByTypeA((byte)GetIdItemByBoostID(boostID)) is { } pack
            ? QUtil.GetString(pack.idText)
            : "";

    [Message] public void OnHintClick() => hintDialog.SetActive(!hintDialog.ActiveSelf);
}
