namespace QProject;

// Events that are not reported. The methods do nothing.
public sealed partial class TrackingManager
{
    public void StartTutorial(int step) { }

    public void EndTutorial(int step) { }

    /// <summary>Called when the question about buying or upgrading a gun opens, and when it ends.</summary>
    public void StartBuyWeapon(WeaponAction action, int weaponID, int curLevel, int price, PriceType priceType, bool isSaleOff) { }

    public void EndBuyWeapon(WeaponAction action, PurchaseResult result, int weaponID, int curLevel, int price, PriceType priceType,
        bool isSaleOff)
    { }

    /// <summary>Called when the question about buying grenades, aid kits or a boost opens, and when it ends.</summary>
    public void StartBuyItem(int itemID, int amount, int price, PriceType priceType) { }

    public void EndBuyItem(PurchaseResult result, int itemID, string itemName, int amount, int price, PriceType priceType) { }

    public void BoostItemEquiped(BoostItems boostItems) { }

    public void ArmorUpgraded(InfoArmor info, int price, PriceType priceType) { }

    public void ArmorRepaired(int lastDurability, InfoArmor curInfo, int price, PriceType priceType) { }

    public void EndSpinning(TGItemPanel spinningSlot, string giftType, int amount) { }

    public void QuestReceived(QuestRecord qr) { }

    /// <summary>Called when a quest was claimed.</summary>
    /// <param name="isSkipped">Whether the player paid instead of completing it.</param>
    public void QuestCompleted(QuestRecord qr, bool isSkipped, float cost, PriceType priceType) { }

    public void AchievementCompleted(AchievementRecord achieRecord) { }

    public void AchievementRewarded(AchievementRecord achieRecord) { }

    public void RankUp() { }

    /// <summary>Called when the player followed the recommendation of a screen.</summary>
    public void RecommendationFollowed(string action, string itemID, string location) { }

    public void RevivePurchased() { }
}
