namespace QProject;

public static partial class RewardCodes
{
    /// <summary>Returns the reward of a gift. The table contains the name of an operation.</summary>
    public static Reward? FromGiftMachine(ConfigTGItemData gift)
    {
        return gift.giftType switch
        {
            "AddGameMoney" => new Reward(RewardKind.Cash, gift.amount),
            "AddPayMoney" => new Reward(RewardKind.Gold, gift.amount),
            "AddGrenades" => new Reward(RewardKind.Grenades, gift.amount),
            "AddAidKit" => new Reward(RewardKind.AidKits, gift.amount),
            "AddBoostNoLimmitBullet" => Boost(BoostItems.NoLimitBullet),
            "AddBoostNeverReload" => Boost(BoostItems.NeverReload),
            "AddBoostIncreaseDamage50" => Boost(BoostItems.IncreaseDamage50),
            "AddBoostIncreaseFireSpeed30" => Boost(BoostItems.IncreaseFireSpeed30),
            "AddBoostDoubleGold" => Boost(BoostItems.DoubleGold),
            "AddBoostDoubleXP" => Boost(BoostItems.DoubleXP),
            "AddBoostDoubleFatalRate" => Boost(BoostItems.DoubleFatalRate),
            "AddBoostNeverRepair" => Boost(BoostItems.NeverRepair),
            _ => Unknown(gift.giftType, nameof(ConfigTimingGiftItem), gift.idItem),
        };

        Reward Boost(BoostItems boost) => new(RewardKind.Boost, (int)boost, gift.amount);
    }

    /// <summary>Returns the reward for a number of spins. In the table, 0 is cash and 1 is gold.</summary>
    public static Reward? FromMilestone(ConfigTGBonusRuleData rule) => rule.rewardtype switch
    {
        0 => new Reward(RewardKind.Cash, rule.rewardvalue),
        1 => new Reward(RewardKind.Gold, rule.rewardvalue),
        _ => Unknown(rule.rewardtype, nameof(ConfigTimingGiftBonusRule), rule.numSpin),
    };
}
