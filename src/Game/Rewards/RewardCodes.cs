using Morvane.Engine;

namespace QProject;

/// <summary>
/// Reads rewards from tables, with one method for each notation. An unknown code is logged
/// with its table and row, and pays nothing.
/// </summary>
public static partial class RewardCodes
{
    /// <summary>
    /// Returns the reward for an item number of the shop: boosts start at 10, followed by grenades and aid kits.
    /// </summary>
    public static Reward? FromShop(int itemId, int amount, string table, object row) => itemId switch
    {
        QSystem.GrenadesShopId => new Reward(RewardKind.Grenades, amount),
        QSystem.AidKitsShopId => new Reward(RewardKind.AidKits, amount),
        >= QSystem.FirstBoostShopId and < QSystem.FirstBoostShopId + (int)BoostItems.Count =>
            new Reward(RewardKind.Boost, itemId - QSystem.FirstBoostShopId, amount),
        _ => Unknown(itemId, table, row),
    };

    /// <summary>
    /// Returns the reward for something that was won in a battle; null for arrows, which are already on the gun. Pieces
    /// belong to the skin of the current challenge.
    /// </summary>
    public static Reward? FromBattle(ConfigLuckyMissionGiftRecord reward)
    {
        int number = reward.number;
        return (reward.typeGift, reward.value) switch
        {
            (eTypeLuckyGift.GameMoney, _) => new Reward(RewardKind.Cash, number),
            (eTypeLuckyGift.PayMoney, _) => new Reward(RewardKind.Gold, number),
            (eTypeLuckyGift.Consumable, 0) => new Reward(RewardKind.Grenades, number),
            (eTypeLuckyGift.Consumable, 1) => new Reward(RewardKind.AidKits, number),
            (eTypeLuckyGift.Boost, (byte)eTypeBoost.Damage) => Boost(RewardKind.Boost, BoostItems.IncreaseDamage50),
            (eTypeLuckyGift.Boost, (byte)eTypeBoost.Critical) => Boost(RewardKind.Boost, BoostItems.DoubleFatalRate),
            (eTypeLuckyGift.Boost, (byte)eTypeBoost.FireRate) => Boost(RewardKind.Boost, BoostItems.IncreaseFireSpeed30),
            (eTypeLuckyGift.Boost, (byte)eTypeBoost.NoReloadLimited) => Boost(RewardKind.LentBoost, BoostItems.NeverReload),
            (eTypeLuckyGift.Boost, (byte)eTypeBoost.InfityBulletLimited) => Boost(RewardKind.LentBoost, BoostItems.NoLimitBullet),
            (eTypeLuckyGift.Event, _) => new Reward(RewardKind.EventTokens, number),
            (eTypeLuckyGift.Piece, _) => GetChallengePieces(number),
            (eTypeLuckyGift.FrankScore, _) => new Reward(RewardKind.BossScore, number),
            (eTypeLuckyGift.SpecialWeaponEventScore, _) => new Reward(RewardKind.TrialTokens, EventGunTrial.Form, number),
            (eTypeLuckyGift.CrossbowPiece, _) => GetTrialPieces(number),
            (eTypeLuckyGift.CrossbowArrow, _) => null,
            _ => Unknown($"{reward.typeGift} {reward.value}", nameof(ConfigLuckyMissionGift), reward.ID),
        };

        Reward Boost(RewardKind kind, BoostItems boost) => new(kind, (int)boost, number);
    }

    /// <summary>
    /// Returns a reward of a live event. Its id is either a kind, or a number that contains a gun or gloves. Skins and
    /// gloves that the player already owns are replaced by gold.
    /// </summary>
    public static Reward? FromEvent(int id, int number, string table, object row) =>
        ReadEvent(id, number, table, row) is { } reward ? GetGoldIfOwned(reward) ?? reward : null;

    /// <summary>Returns what an event would pay now: the prize itself, or gold if the player already owns it.</summary>
    public static EventReward ReplaceOwnedWithGold(EventReward prize) =>
        ReadEvent(prize.id, prize.number, nameof(EventReward), prize.type) is { } reward && GetGoldIfOwned(reward) is { } gold
            ? new EventReward((int)LazyEventRewardEnum.GOLD, gold.Amount)
            : prize;

    /// <summary>
    /// Checks prizes that are paid together. If they contain the same skin or gloves
    /// twice, the second one is replaced by gold.
    /// </summary>
    public static List<Reward> ReplaceDuplicatesWithGold(IEnumerable<Reward> prizes)
    {
        var seen = new HashSet<Reward>();
        return [.. prizes.Select(prize => seen.Add(prize) ? prize : GetGoldValue(prize) ?? prize)];
    }

    static Reward? GetGoldIfOwned(Reward reward)
    {
        var (gun, skin) = reward.SkinOfGun;
        bool isOwned = reward.Kind switch
        {
            RewardKind.GunWithSkin => Game.HasSkin(Tables.configItem.GetPicNameFromID(gun) ?? "", skin),
            RewardKind.Glove => Record.listHandSkin?.Contains(reward.Id) == true,
            _ => false,
        };
        return isOwned ? GetGoldValue(reward) : null;
    }

    /// <summary>Returns the value of a skin or gloves in gold; null for other rewards.</summary>
    static Reward? GetGoldValue(Reward reward)
    {
        var (gun, skin) = reward.SkinOfGun;
        var (name, index) = reward.Kind switch
        {
            RewardKind.GunWithSkin => (Tables.configItem.GetPicNameFromID(gun), skin),
            RewardKind.Glove => (Tables.configHandSkin.GetHandSkinNameById(reward.Id), 0),
            _ => (null, 0),
        };
        return name != null && Tables.configItemSkinConvert.GetSkinConvertRecord(name, index) is { } conversion
            ? new Reward(RewardKind.Gold, conversion.toGold)
            : null;
    }

    static Reward? ReadEvent(int id, int number, string table, object row)
    {
        if (LazyEventController.GetRewardDetail(id, out var kind, out int item, out int skin))
            return kind switch
            {
                LazyEventRewardEnum.GLOVE => new Reward(RewardKind.Glove, item, 1),
                LazyEventRewardEnum.GUN_PIECE => Reward.OfSkin(RewardKind.SkinPieces, item, 0, number),
                _ => Reward.OfSkin(RewardKind.GunWithSkin, item, skin),
            };
        return (LazyEventRewardEnum)id switch
        {
            LazyEventRewardEnum.CASH => new Reward(RewardKind.Cash, number),
            LazyEventRewardEnum.GOLD => new Reward(RewardKind.Gold, number),
            LazyEventRewardEnum.BOOST_50DAMAGE => Boost(BoostItems.IncreaseDamage50),
            LazyEventRewardEnum.BOOST_30FIRERATE => Boost(BoostItems.IncreaseFireSpeed30),
            LazyEventRewardEnum.BOOST_X2CRITICAL => Boost(BoostItems.DoubleFatalRate),
            LazyEventRewardEnum.NORELOAD => Boost(BoostItems.NeverReload),
            LazyEventRewardEnum.INFINITYBULLET => Boost(BoostItems.NoLimitBullet),
            LazyEventRewardEnum.DOUBLECASH => Boost(BoostItems.DoubleGold),
            LazyEventRewardEnum.UNBREAKABLE => Boost(BoostItems.NeverRepair),
            LazyEventRewardEnum.ITEM_GRENADE => new Reward(RewardKind.Grenades, number),
            LazyEventRewardEnum.ITEM_AIDKIT => new Reward(RewardKind.AidKits, number),
            LazyEventRewardEnum.FARM_SKIN => SkinOf(EventStatics.eventFarmGun, EventStatics.eventFarmSkinId),
            LazyEventRewardEnum.PAY_SKIN => SkinOf(EventStatics.eventPayGun, EventStatics.eventPaySkinId),
            LazyEventRewardEnum.GLOVE when Tables.configHandSkin.GetConfigByName(EventStatics.eventGlove) is { } glove =>
                new Reward(RewardKind.Glove, glove.handID, 1),
            LazyEventRewardEnum.GUN_PIECE => GetTrialPieces(number),
            _ => Unknown(id, table, row),
        };

        Reward Boost(BoostItems boost) => new(RewardKind.Boost, (int)boost, number);

        static Reward? SkinOf(string gun, int skin) =>
            Tables.configItem.GetConfigByName(gun) is { } item ? Reward.OfSkin(RewardKind.GunWithSkin, item.idItem, skin) : null;
    }

    static Reward? GetChallengePieces(int number) =>
        Tables.configItem.GetConfigByID(Game.GetCurChallenge()?.gunid ?? 0) is { } gun
            && Game.currentSkinRecord is { } skin && skin.picName == gun.picName
            ? Reward.OfSkin(RewardKind.SkinPieces, gun.idItem, skin.index, number)
            : null;

    /// <summary>Returns pieces of the skin that the crossbow trial gives; null if the trial has no gun.</summary>
    public static Reward? GetTrialPieces(int number) => Tables.configItem.GetConfigByName(EventStatics.monkeyEventGunName) is { } gun
        ? Reward.OfSkin(RewardKind.SkinPieces, gun.idItem, EventStatics.monkeyEventSkinId, number)
        : null;

    public static Reward? Unknown(object code, string table, object row)
    {
        Log.Error($"{table}, row {row}: there is no reward {code}");
        return null;
    }
}
