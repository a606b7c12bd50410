namespace QProject;

// Boosts for a battle. Some are owned for good once bought, and lent until then for battles or for a time; the others are used
// up one by one.
public sealed partial class QSystem
{
    internal const int FirstBoostInShop = 10;
    internal const int GrenadesInShop = 20, AidKitsInShop = 21;
    const int BoostLabel = 1000, AidKitLabel = 2000, GrenadeLabel = 2001;

    /// <summary>The boosts used in this battle, by <see cref="BoostItems"/>.</summary>
    public bool[] curBoostItemUsed = new bool[(int)BoostItems.Count];

    /// <summary>What the boost for cash makes of everything that a battle pays.</summary>
    public int CashFactor => curBoostItemUsed[(int)BoostItems.DoubleGold] ? 2 : 1;

    /// <summary>Boosts of which a lent battle was spent for the battle being prepared.</summary>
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

    /// <summary>The name of a boost by its number in the shop.</summary>
    public string GetBoostNameById(int itemID) => NameOf((BoostItems)(itemID - FirstBoostInShop)) ?? "BoostIdUndefined";

    static string? NameOf(BoostItems boost) =>
        boost is > BoostItems.None and < BoostItems.Count ? boost.ToString() : null;

    /// <summary>Grants a boost, grenades or aid kits by their number in the shop.</summary>
    public void AddBoostItems(int itemID, int amount, bool invi)
    {
        if (itemID == GrenadesInShop)
            UpdateGrenades(amount, false);
        else if (itemID == AidKitsInShop)
            UpdateAidKit(amount, false);
        else if (NameOf((BoostItems)(itemID - FirstBoostInShop)) != null)
            AddBoostItems((BoostItems)(itemID - FirstBoostInShop), amount, invi);
    }

    /// <summary>Gives boosts. One that is held already, lent or not, is then owned for good, and its count stays.</summary>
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

    /// <summary>Lends a boost for so many more battles.</summary>
    public void AddBoostItemTrial(BoostItems boostItems, int amount)
    {
        if (!boostItems.IsLendable())
            return;
        userData.inventoryBoostItemTimeOfPlay[(int)boostItems] = GetTimeOfTrialBoost(boostItems) + amount;
        Raise(InventoryBoostItemChange);
        isGameResourceChanged = true;
    }

    /// <summary>Ends a loan for a time.</summary>
    public void EndBoostItemTrial(BoostItems boostItems, string desc)
    {
        userData.inventoryBoostItemTrialTime.Remove((int)boostItems);
        userData.inventoryBoostItemTrialReason.Remove((int)boostItems);
        userData.inventoryBoostItem[(int)boostItems] = 0;
        isGameResourceChanged = true;
        SetValueBoostItemToTracker(boostItems, $"D2{desc}", 0);
        BoostMonitor_Remove(boostItems, $"EndTrial_{desc}");
    }

    /// <summary>Takes a boost into a battle; false when there is none to take.</summary>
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

    /// <summary>What is owned for good comes along into battles before which nobody picks boosts. To lent guns only the cash matters.</summary>
    public void TakeOwnedBoosts()
    {
        foreach (var boost in BoostItemsExtensions.Monitored)
            curBoostItemUsed[(int)boost] |= GetRemainBoostItemValue(boost) > 0 && (boost == BoostItems.DoubleGold || !Mode.LendsBullets);
    }

    /// <summary>Spends lent battles; false when too few are left.</summary>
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

    /// <summary>Battles left for which a boost is lent.</summary>
    public int GetTimeOfTrialBoost(BoostItems boost) => userData.inventoryBoostItemTimeOfPlay.GetValueOrDefault((int)boost);

    /// <summary>Every boost at none, which is how a record begins.</summary>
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
        boostUsedInBattle.Remove(boost);            // nor does one come back that was picked before the purchase
    }

    /// <summary>Lets the rising label tell what the player got.</summary>
    void ShowGain(int label, int amount, bool invi)
    {
        if (invi || BoostItemChange == null)
            return;
        (TextChangeEff.boostId, TextChangeEff.boostAmount) = (label, amount);
        Raise(BoostItemChange);
    }
}
