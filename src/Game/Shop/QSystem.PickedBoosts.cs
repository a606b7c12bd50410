namespace QProject;

public sealed partial class QSystem
{
    /// <summary>Gives the boosts back that were picked for a battle which is not fought after all, or for another one than that which begins.</summary>
    public void CheckReStoreBoostIfUnused()
    {
        for (int boost = 0; boost < curBoostItemUsed.Length; boost++)
            if (curBoostItemUsed[boost])
                Screens.battleEquip.arrEBoostCtrl[boost].EquippedClick();
        boostUsedInBattle = [];
        Raise(InventoryBoostItemChange);
    }
}
