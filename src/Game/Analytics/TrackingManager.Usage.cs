namespace QProject;

// What is counted within a mission.
public sealed partial class TrackingManager
{
    /// <summary>How a reel of the gift machine was paid for.</summary>
    public enum SpinningCost { FREE = 0, GOLD = 1, VIDEO = 2 }

    public void StartMission() { }

    /// <summary>A battle begins: its own counts start anew.</summary>
    public void ResetTrackingVariable() { }

    public void GrenadeUsed() { }

    public void AidKitUsed() { }

    public void ReviveIncrease() { }

    public void AmmoPurchased(UpgradeWeaponRecord curWeaponConfig) { }

    public void GiftReceived(ConfigGiftRewardRecord randomReward) { }

    public void StartSpining(TGItemPanel spinningSlot, SpinningCost spinningCost) { }
}
