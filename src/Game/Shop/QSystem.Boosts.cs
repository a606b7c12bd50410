namespace QProject;

// Boosts for a battle. Some are owned forever once bought, and before that they can be lent for a number of
// battles or for a time. The others are consumed.
public sealed partial class QSystem
{
    internal const int FirstBoostInShop = 10;
    internal const int GrenadesInShop = 20, AidKitsInShop = 21;
    const int BoostLabel = 1000, AidKitLabel = 2000, GrenadeLabel = 2001;

    /// <summary>Whether each boost is used in this battle, indexed by <see cref="BoostItems"/>.</summary>
    public bool[] curBoostItemUsed = new bool[(int)BoostItems.Count];

    /// <summary>Factor on the cash that a battle pays: 2 with the boost that doubles it.</summary>
    public int CashFactor => curBoostItemUsed[(int)BoostItems.DoubleGold] ? 2 : 1;

    /// <summary>Boosts lent for a number of battles, one of which was used up for the battle being prepared.</summary>
    public List<BoostItems> boostUsedInBattle = [];

    public void UpdateGrenades(int value, bool invi)
    {
        grenadesCount += value;
        isGameResourceChanged = true;
        ShowGain(GrenadeLabel, value, invi);
    }

    public void UpdateAidKit(int value, bool invi)
    {
        aidKitCount += value;
        isGameResourceChanged = true;
        ShowGain(AidKitLabel, value, invi);
    }

    public string GetBoostName(int boostItems) => NameOf((BoostItems)boostItems) ?? "BoostTypeUndefined";

    /// <summary>Returns the name of a boost by its number in the shop.</summary>
    public string GetBoostNameById(int itemID) => NameOf((BoostItems)(itemID - FirstBoostInShop)) ?? "BoostIdUndefined";

    static string? NameOf(BoostItems boost) =>
        boost is > BoostItems.None and < BoostItems.Count ? boost.ToString() : null;

    /// <summary>Adds a boost, grenades or aid kits by their number in the shop.</summary>
    public void AddBoostItems(int itemID, int amount, bool invi)
    {
        if (itemID == GrenadesInShop)
            UpdateGrenades(amount, false);
        else if (itemID == AidKitsInShop)
            UpdateAidKit(amount, false);
        else if (NameOf((BoostItems)(itemID - FirstBoostInShop)) != null)
            AddBoostItems((BoostItems)(itemID - FirstBoostInShop), amount, invi);
    }

    /// <summary>
    /// Adds boosts. If the player already has a lendable boost, even if only lent, it is now
    /// owned forever, and its count does not change.
    /// </summary>
    public void AddBoostItems(BoostItems boostItems, int amount, bool invi)
    {
        int held = GetRemainBoostItemValue(boostItems);
        bool isHeld = boostItems.IsLendable() && held > 0;
        if (isHeld && boostItems == BoostItems.NeverReload)
            GuiManager.FindMap()?.RemoveNoReloadTrialIcon();
        if (isHeld || boostItems == BoostItems.NeverReload)
            idBoostSale = (int)BoostItems.None;
        EndLoans(boostItems);
        isGameResourceChanged = true;
        if (isHeld)
        {
            GetValueBoostItemToTracker(boostItems, "A3", held);
            BoostMonitor_Receive(boostItems, "BuyWhenTrial");
        }
        else
        {
            int count = userData.inventoryBoostItem[(int)boostItems] = held + amount;
            SetValueBoostItemToTracker(boostItems, "D3", count);
            BoostMonitor_Receive(boostItems, "BuyBoost");
        }
        Raise(InventoryBoostItemChange);
        ShowGain(BoostLabel + (int)boostItems, amount, invi);
    }

    /// <summary>Lends a boost for a number of additional battles.</summary>
    public void AddBoostItemTrial(BoostItems boostItems, int amount)
    {
        if (!boostItems.IsLendable())
            return;
        userData.inventoryBoostItemTimeOfPlay[(int)boostItems] = GetTimeOfTrialBoost(boostItems) + amount;
        Raise(InventoryBoostItemChange);
        isGameResourceChanged = true;
    }

    /// <summary>Ends a timed loan.</summary>
    public void EndBoostItemTrial(BoostItems boostItems, string desc)
    {
        userData.inventoryBoostItemTrialTime.Remove((int)boostItems);
        userData.inventoryBoostItemTrialReason.Remove((int)boostItems);
        userData.inventoryBoostItem[(int)boostItems] = 0;
        isGameResourceChanged = true;
        SetValueBoostItemToTracker(boostItems, $"D2{desc}", 0);
        BoostMonitor_Remove(boostItems, $"EndTrial_{desc}");
    }

    /// <summary>Takes a boost into a battle. Returns false if the player has none.</summary>
    public bool SubBoostItems(BoostItems boostItems, int amount)
    {
        int held = GetRemainBoostItemValue(boostItems);
        if (boostItems.IsLendable())
        {
            if (held < 1)
                return SubBoostTrial(boostItems, amount);
            GetValueBoostItemToTracker(boostItems, "A4", held);
            return true;
        }
        if (held < amount)
            return false;
        userData.inventoryBoostItem[(int)boostItems] = held - amount;
        Raise(InventoryBoostItemChange);
        return true;
    }

    /// <summary>
    /// Activates the boosts that are owned forever, for battles without the equipment screen. With
    /// lent guns only the cash boost has an effect.
    /// </summary>
    public void TakeOwnedBoosts()
    {
        foreach (var boost in BoostItemsExtensions.Monitored)
            curBoostItemUsed[(int)boost] |= GetRemainBoostItemValue(boost) > 0 && (boost == BoostItems.DoubleGold || !Mode.LendsBullets);
    }

    /// <summary>Spends battles of a loan. Returns false if too few are left.</summary>
    public bool SubBoostTrial(BoostItems boostItems, int amount)
    {
        int plays = GetTimeOfTrialBoost(boostItems);
        if (plays < amount)
            return false;
        userData.inventoryBoostItemTimeOfPlay[(int)boostItems] = plays - amount;
        boostUsedInBattle.Add(boostItems);
        Raise(InventoryBoostItemChange);
        return true;
    }

    public bool CheckHaveBoostItems(BoostItems boostItems) => GetRemainBoostItemValue(boostItems) > 0
        || (boostItems.IsLendable() && GetTimeOfTrialBoost(boostItems) > 0);

    /// <summary>Returns the number of battles for which a boost is still lent.</summary>
    public int GetTimeOfTrialBoost(BoostItems boost) => userData.inventoryBoostItemTimeOfPlay.GetValueOrDefault((int)boost);

    /// <summary>Sets the count of every boost to 0, as in a new record.</summary>
    public void InitDefaultBoost(ref Dictionary<int, int> boosts)
    {
        boosts = [];
        foreach (var boost in new[]
        {
            BoostItems.DoubleFatalRate, BoostItems.DoubleGold, BoostItems.DoubleXP, BoostItems.IncreaseDamage50,
            BoostItems.IncreaseFireSpeed30, BoostItems.NeverReload, BoostItems.NoLimitBullet, BoostItems.NeverRepair,
        })
            boosts[(int)boost] = 0;
        foreach (var boost in BoostItemsExtensions.Monitored)
            SetValueBoostItemToTracker(boost, "D0", 0);
    }

    void EndLoans(BoostItems boost)
    {
        userData.inventoryBoostItemTrialTime.Remove((int)boost);
        userData.inventoryBoostItemTrialReason.Remove((int)boost);
        userData.inventoryBoostItemTimeOfPlay.Remove((int)boost);
        boostUsedInBattle.Remove(boost);            // a battle of the loan that was spent before the purchase is not returned
    }

    /// <summary>Shows what the player got in the rising label.</summary>
    void ShowGain(int label, int amount, bool invi)
    {
        if (invi || BoostItemChange == null)
            return;
        (TextChangeEff.boostId, TextChangeEff.boostAmount) = (label, amount);
        Raise(BoostItemChange);
    }
}
