namespace QProject;

public sealed partial class QSystem
{
    /// <summary>
    /// Returns what was taken for a battle that is cancelled, or replaced by another one: boosts, and
    /// the ticket of a game in the crossbow trial.
    /// </summary>
    public void CheckReStoreBoostIfUnused()
    {
        for (int boost = 0; boost < curBoostItemUsed.Length; boost++)
            if (curBoostItemUsed[boost])
                Screens.battleEquip.arrEBoostCtrl[boost].EquippedClick();
        boostUsedInBattle = [];
        miniGameWithTicket?.ticket += 1;
        miniGameWithTicket = null;
        Raise(InventoryBoostItemChange);
    }
}
