namespace QProject;

/// <summary>A reward of the item exchange.</summary>
/// <param name="idEventItem">Id of the item that is collected.</param>
/// <param name="vitualIDEventItem">Key under which the record stores that the reward was claimed.</param>
/// <param name="numberEventItem">Number of items that the reward costs.</param>
public sealed record EventItemData(string idEventItem, string vitualIDEventItem, int numberEventItem, eEventReward rewardType, int numberReward)
{
    /// <summary>Null for an unknown kind.</summary>
    public Reward? Reward => rewardType switch
    {
        eEventReward.PayMoney => new(RewardKind.Gold, numberReward),
        eEventReward.AidKit => new(RewardKind.AidKits, numberReward),
        eEventReward.Grenades => new(RewardKind.Grenades, numberReward),
        eEventReward.InfiniteBullets => Boost(BoostItems.NoLimitBullet),
        eEventReward.BuffDamage => Boost(BoostItems.IncreaseDamage50),
        eEventReward.DoubleMoney => Boost(BoostItems.DoubleGold),
        eEventReward.NoReload => Boost(BoostItems.NeverReload),
        eEventReward.FireRate => Boost(BoostItems.IncreaseFireSpeed30),
        eEventReward.DoubleCritical => Boost(BoostItems.DoubleFatalRate),
        eEventReward.NeverRepair => Boost(BoostItems.NeverRepair),
        _ => RewardCodes.Unknown(rewardType, nameof(EventData), vitualIDEventItem),
    };

    public string SpriteName => rewardType switch
    {
        eEventReward.PayMoney => "Icon_Gold0",
        eEventReward.AidKit => "ItemAID",
        eEventReward.Grenades => "ItemGra",
        eEventReward.InfiniteBullets => "InfiBullet",
        eEventReward.BuffDamage => "50Dam",
        eEventReward.DoubleMoney => "DoubleCash",
        eEventReward.NoReload => "NoReload",
        eEventReward.FireRate => "30Firerate",
        eEventReward.DoubleCritical => "DoubleFatal",
        _ => "NeverRepair",
    };

    Reward Boost(BoostItems boost) => new(RewardKind.Boost, (int)boost, numberReward);
}
