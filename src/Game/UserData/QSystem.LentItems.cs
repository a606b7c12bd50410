using Morvane.Engine;

namespace QProject;

// A game can end at any time, also during or before a battle. Therefore, items that were taken for a battle but not used yet
// are saved as if they had been returned.
public sealed partial class QSystem
{
    void WriteWithLentItemsReturned() => WithLentItemsReturned(WriteEntries);

    /// <summary>Runs an action while the record has the state that it would have if the game ended now.</summary>
    internal void WithLentItemsReturned(Action action)
    {
        var (bullets, boosts, lentBoosts) = (userData.ammoInventory, userData.inventoryBoostItem, userData.inventoryBoostItemTimeOfPlay);
        userData.ammoInventory = player.OrNull()?.gun.OrNull()?.BulletsAfterBattle(bullets) ?? bullets;
        var miniGame = AreBoostsUsed ? null : miniGameWithTicket;
        if (!AreBoostsUsed)
            ReturnUnusedBoosts();
        miniGame?.ticket += 1;
        action();
        miniGame?.ticket -= 1;
        (userData.ammoInventory, userData.inventoryBoostItem, userData.inventoryBoostItemTimeOfPlay) = (bullets, boosts, lentBoosts);
    }

    /// <summary>
    /// The mini game of the crossbow trial whose ticket was taken for the coming battle. Like boosts, the
    /// ticket counts as used when the battle is over.
    /// </summary>
    [Runtime] internal MiniEventStoreData? miniGameWithTicket;

    bool IsInBattle => gameCurState is GameState.GAME_STATE_ACTION_PHRASE or GameState.GAME_STATE_IGM;

    /// <summary>Whether the results of the last battle have been computed.</summary>
    [Runtime] internal bool isResultComputed;

    /// <summary>Whether there is a battle without a result. If the game ends now, the battle has no effects.</summary>
    bool HasBattleWithoutResult => IsInBattle && !isResultComputed && !endBattle;

    /// <summary>
    /// Whether lent boosts count as used: after a battle, and as soon as an endless run has
    /// started, because it is paid however it ends.
    /// </summary>
    bool AreBoostsUsed => IsInBattle && (!HasBattleWithoutResult || IsInOpenEndedRun);

    /// <summary>Puts the boosts that were picked for a battle back into the inventory.</summary>
    void ReturnUnusedBoosts()
    {
        (userData.inventoryBoostItem, userData.inventoryBoostItemTimeOfPlay) = (new(userData.inventoryBoostItem), new(userData.inventoryBoostItemTimeOfPlay));
        for (int boost = 0; boost < curBoostItemUsed.Length; boost++)
        {
            if (!curBoostItemUsed[boost])
                continue;
            if (!((BoostItems)boost).IsLendable())
                userData.inventoryBoostItem[boost] = GetRemainBoostItemValue((BoostItems)boost) + 1;
            else if (boostUsedInBattle.Contains((BoostItems)boost))
                userData.inventoryBoostItemTimeOfPlay[boost] = GetTimeOfTrialBoost((BoostItems)boost) + 1;
        }
    }
}
