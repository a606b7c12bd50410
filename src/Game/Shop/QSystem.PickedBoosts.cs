namespace QProject;

public sealed partial class QSystem
{
    /// <summary>
    /// Gives back what was taken for a battle that is not fought after all, or for another one than that which begins: boosts, and the
    /// ticket of a game in the crossbow trial.
    /// </summary>
    public void CheckReStoreBoostIfUnused()
    {
        for (int boost = 0; boost < curBoostItemUsed.Length; boost++)
            if (curBoostItemUsed[boost])
                Screens.battleEquip.arrEBoostCtrl[boost].EquippedClick();
        boostUsedInBattle = [];
        ticketGame?.ticket += 1;
        ticketGame = null;
        Raise(InventoryBoostItemChange);
    }
}
