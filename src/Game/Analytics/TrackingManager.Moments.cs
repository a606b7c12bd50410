namespace QProject;

// Moments that the game tells of, and that no report needs.
public sealed partial class TrackingManager
{
    public void StartTutorial(int step) { }

    public void EndTutorial(int step) { }

    /// <summary>The question about a gun was opened, and how it ended.</summary>
    public void StartBuyWeapon(WeaponAction action, int weaponID, int curLevel, int price, PriceType priceType, bool isSaleOff) { }

    public void EndBuyWeapon(WeaponAction action, PurchaseResult result, int weaponID, int curLevel, int price, PriceType priceType,
        bool isSaleOff) { }

    /// <summary>The question about grenades, aid kits or a boost was opened, and how it ended.</summary>
    public void StartBuyItem(int itemID, int amount, int price, PriceType priceType) { }

    public void EndBuyItem(PurchaseResult result, int itemID, string itemName, int amount, int price, PriceType priceType) { }

    public void BoostItemEquiped(BoostItems boostItems) { }

    public void ArmorUpgraded(InfoArmor info, int price, PriceType priceType) { }

    public void ArmorRepaired(int lastDurability, InfoArmor curInfo, int price, PriceType priceType) { }

    public void EndSpinning(TGItemPanel spinningSlot, string giftType, int amount) { }

    public void QuestReceived(QuestRecord qr) { }

    /// <summary>A quest was claimed.</summary>
    /// <param name="isSkipped">For money instead of deeds.</param>
    public void QuestCompleted(QuestRecord qr, bool isSkipped, float cost, PriceType priceType) { }

    public void AchievementCompleted(AchievementRecord achieRecord) { }

    public void AchievementRewarded(AchievementRecord achieRecord) { }

    public void RankUp() { }

    /// <summary>The player went where a screen pointed.</summary>
    public void RecommendationFollowed(string action, string itemID, string location) { }

    public void RevivePurchased() { }
}
