using Morvane.Engine;

namespace QProject;

/// <summary>
/// The player's actions. Each is reported once, where it happens, and forwarded to everything that counts it: rank and
/// daily quests, achievements, events and reports. Those in battles are in PlayerActions.Battle.cs.
/// </summary>
public static partial class PlayerActions
{
    static void Count(QuestType kind, int objectId = -1, int times = 1) => Game.questManager.OrNull()?.Counter(kind, objectId, times);

    static void Count(DailyQuestType kind, int times = 1) => Game.dailyQuestManager.OrNull()?.Counter(kind, times);

    static void Count(AchievementType kind, int times = 1) => Game.achievementManager.OrNull()?._Counter(kind, times);

    static void Count(EventQuestType kind, int objectId = -1) => Game.eventQuestManager.OrNull()?.Counter(kind, 1, objectId);

    /// <summary>Raises the counters of quests that require a value to be reached at once, not in steps.</summary>
    static void RaiseTo(QuestType kind, int value) => Game.questManager.OrNull()?.CheckProperty(kind, value);

    static void RaiseTo(AchievementType kind, int value) => Game.achievementManager.OrNull()?.CheckProperty(kind, value);

    /// <summary>Whether the current achievement of this kind requires this gun or zombie.</summary>
    static bool IsCurrentAchievement(AchievementType kind, int objectId) => QAchievementManager.GetCurrAchievementByType(kind)?.IdObject == objectId;

    // Money and rank

    public static void CashEarned(int amount) => Count(QuestType.GameMoney, times: amount);

    public static void GoldEarned(int amount) => Count(DailyQuestType.MakeGold, amount);

    public static void RankReached(int rank)
    {
        RaiseTo(AchievementType.ReachRank, rank);
        Count(DailyQuestType.UpRank, rank);              // sets the counter of this quest to the rank, instead of adding it
    }

    public static void QuestClaimed() => Count(DailyQuestType.CompleteAnyMission);

    // Guns and armour

    public static void GunBought(int gun) => Count(QuestType.GunAcquired, gun);

    public static void GunUpgraded(int gun, int level, bool isFullyUpgraded)
    {
        if (isFullyUpgraded)
        {
            Count(QuestType.GunUp, gun);
            if (IsCurrentAchievement(AchievementType.UpgradeGunID, gun))
                Game.achievementManager.OrNull()?.Counter(AchievementType.UpgradeGunID);
        }
        // These achievements have one type per gun, in the order of the gun ids.
        RaiseTo(AchievementType.UpgradeGun_01_ToLevel + gun - 1, level);
        Count(DailyQuestType.UpgradeGun);
    }

    public static void GunCooled() => Count(DailyQuestType.RepairGun);

    public static void BulletsBought(int gun) => Count(QuestType.AmmoGun, gun);

    public static void BulletsBoughtInShop() => Count(DailyQuestType.BuyBulletInShop);

    public static void BulletsBoughtInBattle()
    {
        Count(DailyQuestType.BuyBulletInBattle);
        DailyQuestManager.BuyBullet = true;
    }

    public static void ArmorUpgraded(InfoArmor armor, int price, PriceType currency)
    {
        Count(QuestType.UpgradeArmor);
        Game.trackingManager.OrNull()?.ArmorUpgraded(armor, price, currency);
    }

    public static void ArmorRepaired(int before, InfoArmor armor, int price)
    {
        Count(QuestType.RepairArmor);
        Count(DailyQuestType.RepairArmor);
        Game.trackingManager.OrNull()?.ArmorRepaired(before, armor, price, PriceType.PriceTypeGame);
    }

    // Store, videos and gift machine

    public static void StoreEntered() => Count(DailyQuestType.EnterStore);

    /// <param name="isOfferWall">Whether other companies' offers have paid it instead of a video.</param>
    public static void FreeGoldEarned(bool isOfferWall)
    {
        if (isOfferWall)
            Count(QuestType.FreeGold);
        Count(DailyQuestType.FreeGold);
    }

    public static void GiftMachineSpun()
    {
        Count(QuestType.Draw);
        Count(DailyQuestType.PlayCasino);
    }

    public static void GiftDrawn(int kind) => Count(QuestType.LuckyDraw, kind);

    public static void GoldDrawn(int amount)
    {
        Count(DailyQuestType.MakeGoldFromCasino, amount);
        Count(EventQuestType.GetGoldInCasino, amount);
    }

    // Before a battle

    public static void BoostEquipped(BoostItems boost)
    {
        Game.trackingManager.OrNull()?.BoostItemEquiped(boost);
        Count(QuestType.UseBoostCount, (int)boost);
        switch (boost)
        {
            case BoostItems.IncreaseDamage50: Count(DailyQuestType.UseBoostDamage); break;
            case BoostItems.IncreaseFireSpeed30: Count(DailyQuestType.UseBoostFirerate); break;
            case BoostItems.DoubleGold: Count(DailyQuestType.UseBoostX2Money); break;
            case BoostItems.DoubleFatalRate: Count(DailyQuestType.UseBoostX2Critical); break;
        }
    }

    public static void RecommendedGunEquipped() => Count(DailyQuestType.Recommend);

    public static void GunWithOneBulletEquipped() => Count(DailyQuestType.EnterBattleWithSomeBullets);

    /// <summary>Called for a battle with the lowest or highest aim sensitivity.</summary>
    public static void ExtremeSensitivityChosen() => Count(DailyQuestType.Sensitive);
}
