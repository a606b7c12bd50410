using Morvane.Engine;

namespace QProject;

/// <summary>
/// What the player has picked up but not used is saved as if it had been put back: a game may end at any moment, also in a battle
/// or before one.
/// </summary>
public sealed partial class QSystem
{
    void WriteAsLeft() => AsLeft(WriteEntries);

    /// <summary>Shows the record as it would be if the game ended now.</summary>
    internal void AsLeft(Action read)
    {
        var (bullets, boosts, loans) = (userData.ammoInventory, userData.inventoryBoostItem, userData.inventoryBoostItemTimeOfPlay);
        userData.ammoInventory = player.OrNull()?.gun.OrNull()?.BulletsAfterBattle(bullets) ?? bullets;
        var game = AreBoostsUsed ? null : ticketGame;
        if (!AreBoostsUsed)
            PutBoostsBack();
        game?.ticket += 1;
        read();
        game?.ticket -= 1;
        (userData.ammoInventory, userData.inventoryBoostItem, userData.inventoryBoostItemTimeOfPlay) = (bullets, boosts, loans);
    }

    /// <summary>The game of the crossbow trial that took a ticket for the battle on the way. Like boosts it counts as used when that is over.</summary>
    [Runtime] internal MiniEventStoreData? ticketGame;

    bool IsInBattle => gameCurState is GameState.GAME_STATE_ACTION_PHRASE or GameState.GAME_STATE_IGM;

    /// <summary>What the last battle pays and changes has been worked out.</summary>
    [Runtime] internal bool isSettled;

    /// <summary>A battle that is cut short now was not fought, and leaves no trace.</summary>
    bool IsUnsettled => IsInBattle && !isSettled && !endBattle;

    /// <summary>
    /// Whether lent boosts count as used: when the battle is over, or when a run without an end has begun, which is paid
    /// however it ends.
    /// </summary>
    bool AreBoostsUsed => IsInBattle && (!IsUnsettled || IsInRun);

    /// <summary>Boosts that were picked for a battle which has not been fought to its end.</summary>
    void PutBoostsBack()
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
