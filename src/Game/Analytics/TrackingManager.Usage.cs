namespace QProject;

// Counts what the player uses, buys and receives during a mission.
public sealed partial class TrackingManager
{
    int timesOfUsingGrenade, timesOfUsingAidKit, timesOfRevive;

    /// <summary>Number of rounds bought, and number of purchases, by the weapon's id.</summary>
    public Dictionary<byte, int> ammountsOfPurchasedAmmo = [], timesOfPurchasingAmmo = [];
    public List<ConfigGiftRewardRecord> receivedGifts = [];
    /// <summary>How the last spin of each reel was paid for.</summary>
    public SpinningCost[] spinningCosts = new SpinningCost[(int)TGItemPanel.Count];

    /// <summary>How the last spin of a reel of the gift machine was paid for.</summary>
    public enum SpinningCost { FREE = 0, GOLD = 1, VIDEO = 2 }

    /// <summary>Called when a battle starts. Revives are reset earlier, in the equipment screen.</summary>
    public void StartMission()
    {
        if (Record.skipTracking)
            return;
        ammountsOfPurchasedAmmo.Clear();
        timesOfPurchasingAmmo.Clear();
        receivedGifts.Clear();
        timesOfUsingGrenade = timesOfUsingAidKit = 0;
    }

    /// <summary>
    /// Resets the counters per battle. Called when the player leaves the equipment
    /// screen for a battle, or starts a challenge.
    /// </summary>
    public void ResetTrackingVariable() => timesOfUsingGrenade = timesOfUsingAidKit = timesOfRevive = 0;

    public void GrenadeUsed() => timesOfUsingGrenade++;

    public void AidKitUsed() => timesOfUsingAidKit++;

    public void ReviveIncrease() => timesOfRevive++;

    public void AmmoPurchased(UpgradeWeaponRecord curWeaponConfig)
    {
        if (Record.skipTracking)
            return;
        byte gun = curWeaponConfig.idItem;
        ammountsOfPurchasedAmmo[gun] = ammountsOfPurchasedAmmo.GetValueOrDefault(gun) + curWeaponConfig.clipSize;
        timesOfPurchasingAmmo[gun] = timesOfPurchasingAmmo.GetValueOrDefault(gun) + 1;
    }

    public void GiftReceived(ConfigGiftRewardRecord randomReward)
    {
        if (!Record.skipTracking)
            receivedGifts.Add(randomReward);
    }

    public void StartSpining(TGItemPanel spinningSlot, SpinningCost spinningCost)
    {
        if (!Record.skipTracking)
            spinningCosts[(int)spinningSlot] = spinningCost;
    }
}
