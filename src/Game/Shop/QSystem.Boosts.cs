namespace QProject;

// Boosts for a battle. Some are owned forever once bought, and before that they can be lent for a number of
// battles or for a time. The others are consumed.
public sealed partial class QSystem
{
    /// <summary>
    /// Item number of the first boost in the shop. The others follow in the order of <see cref="BoostItems"/>.
    /// </summary>
    internal const int FirstBoostShopId = 10;

    /// <summary>Item numbers of grenades and aid kits in the shop.</summary>
    internal const int GrenadesShopId = 20, AidKitsShopId = 21;

    // Numbers by which the rising label knows what the player got. Boosts start at the first one.
    const int BoostLabelId = 1000, AidKitsLabelId = 2000, GrenadesLabelId = 2001;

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
        ShowGain(GrenadesLabelId, value, invi);
    }

    public void UpdateAidKit(int value, bool invi)
    {
        aidKitCount += value;
        isGameResourceChanged = true;
        ShowGain(AidKitsLabelId, value, invi);
    }

    public string GetBoostName(int boostItems) => GetEnumName((BoostItems)boostItems) ?? "BoostTypeUndefined";

    /// <summary>Returns the name of a boost by its number in the shop.</summary>
    public string GetBoostNameById(int itemID) => GetEnumName((BoostItems)(itemID - FirstBoostShopId)) ?? "BoostIdUndefined";

    static string? GetEnumName(BoostItems boost) =>
        boost is > BoostItems.None and < BoostItems.Count ? boost.ToString() : null;

    /// <summary>Adds a boost, grenades or aid kits by their number in the shop. Only boosts can be added silently.</summary>
    public void AddBoostItems(int itemID, int amount, bool invi)
    {
        if (itemID == GrenadesShopId)
            UpdateGrenades(amount, invi: false);
        else if (itemID == AidKitsShopId)
            UpdateAidKit(amount, invi: false);
        else if (GetEnumName((BoostItems)(itemID - FirstBoostShopId)) != null)
            AddBoostItems((BoostItems)(itemID - FirstBoostShopId), amount, invi);
    }

    /// <summary>
    /// Adds boosts. If the player already has a lendable boost, even if only lent, it is now
    /// owned forever, and its count does not change.
    /// </summary>
    public void AddBoostItems(BoostItems boostItems, int amount, bool invi)
    {
        int owned = GetRemainBoostItemValue(boostItems);
        bool isOwned = boostItems.IsLendable() && owned > 0;
        if (isOwned && boostItems == BoostItems.NeverReload)
            GuiManager.FindMap()?.RemoveNoReloadTrialIcon();
        if (isOwned || boostItems == BoostItems.NeverReload)
            idBoostSale = (int)BoostItems.None;
        EndLoans(boostItems);
        isGameResourceChanged = true;
        if (isOwned)
        {
            GetValueBoostItemToTracker(boostItems, "A3", owned);
            BoostMonitor_Receive(boostItems, "BuyWhenTrial");
        }
        else
        {
            int count = userData.inventoryBoostItem[(int)boostItems] = owned + amount;
            SetValueBoostItemToTracker(boostItems, "D3", count);
            BoostMonitor_Receive(boostItems, "BuyBoost");
        }
        Raise(InventoryBoostItemChange);
        ShowGain(BoostLabelId + (int)boostItems, amount, invi);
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
        int owned = GetRemainBoostItemValue(boostItems);
        if (boostItems.IsLendable())
        {
            if (owned < 1)
                return SubBoostTrial(boostItems, amount);
            GetValueBoostItemToTracker(boostItems, "A4", owned);
            return true;
        }
        if (owned < amount)
            return false;
        userData.inventoryBoostItem[(int)boostItems] = owned - amount;
        Raise(InventoryBoostItemChange);
        return true;
    }

    /// <summary>
    /// Activates the boosts that are owned forever, for battles without the equipment screen. With
    /// lent guns only the cash boost has an effect.
    /// </summary>
    public void ActivateOwnedBoosts()
    {
        foreach (var boost in BoostItemsExtensions.Lendable)
            curBoostItemUsed[(int)boost] |= GetRemainBoostItemValue(boost) > 0 && (boost == BoostItems.DoubleGold || !Mode.LendsBullets);
    }

    /// <summary>Spends battles of a loan. Returns false if too few are left.</summary>
    public bool SubBoostTrial(BoostItems boostItems, int amount)
    {
        int battlesLeft = GetTimeOfTrialBoost(boostItems);
        if (battlesLeft < amount)
            return false;
        userData.inventoryBoostItemTimeOfPlay[(int)boostItems] = battlesLeft - amount;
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
        foreach (var boost in BoostItemsExtensions.Lendable)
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
    void ShowGain(int labelId, int amount, bool isSilent)
    {
        if (isSilent || BoostItemChange == null)
            return;
        (TextChangeEff.boostId, TextChangeEff.boostAmount) = (labelId, amount);
        Raise(BoostItemChange);
    }
}
