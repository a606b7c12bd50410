namespace QProject;

/// <summary>Rewards of crossbow trials and boss challenges.</summary>
public enum EventGunTrialRewardEnum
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
    GUN_SKIN = 200,
    GLOVES = 300,
    PIECE_SKIN_CROSSBOW = 400,
}
