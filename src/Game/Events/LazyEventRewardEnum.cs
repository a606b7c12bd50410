namespace QProject;

/// <summary>
/// Rewards of live events. Larger numbers also contain the gun or glove, and the skin: see
/// <see cref="LazyEventController.GetRewardDetail"/>.
/// </summary>
public enum LazyEventRewardEnum
{
    CASH = 0,
    GOLD = 1,
    BOOST_50DAMAGE = 2,
    BOOST_30FIRERATE = 3,
    BOOST_X2CRITICAL = 4,
    ITEM_GRENADE = 5,
    ITEM_AIDKIT = 6,
    NORELOAD = 10,
    INFINITYBULLET = 11,
    DOUBLECASH = 12,
    UNBREAKABLE = 13,
    /// <summary>The skin that the event gives for playing.</summary>
    FARM_SKIN = 100,
    /// <summary>The skin that the event sells.</summary>
    PAY_SKIN = 200,
    GLOVE = 300,
    GUN_PIECE = 400,
}
