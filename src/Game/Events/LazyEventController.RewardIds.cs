namespace QProject;

// The numbers by which live events name their rewards.
public sealed partial class LazyEventController
{
    /// <summary>Splits a number: 10305 is skin 5 of gun 3, 30400 is glove 4. Returns false for a plain kind.</summary>
    public static bool GetRewardDetail(int rewardid, out LazyEventRewardEnum rewardtype, out int itemid, out int skinid)
    {
        (rewardtype, itemid, skinid) = ((LazyEventRewardEnum)(rewardid / 10000 * 100), rewardid % 10000 / 100, rewardid % 100);
        return rewardtype is LazyEventRewardEnum.FARM_SKIN or LazyEventRewardEnum.PAY_SKIN or LazyEventRewardEnum.GLOVE or LazyEventRewardEnum.GUN_PIECE;
    }

    /// <summary>Returns the sprite name for a kind of reward; empty if it has no sprite of its own.</summary>
    public static string GetSpriteNameByRewardId(LazyEventRewardEnum rewardid) => rewardid switch
    {
        LazyEventRewardEnum.CASH => "Icon_Money1",
        LazyEventRewardEnum.GOLD => "Icon_Gold1",
        LazyEventRewardEnum.BOOST_50DAMAGE => "50Dam",
        LazyEventRewardEnum.BOOST_30FIRERATE => "30Firerate",
        LazyEventRewardEnum.BOOST_X2CRITICAL => "DoubleFatal",
        LazyEventRewardEnum.ITEM_GRENADE => "ItemGra",
        LazyEventRewardEnum.ITEM_AIDKIT => "ItemAID",
        LazyEventRewardEnum.GUN_PIECE => EventStatics.monkeyEventGunName,
        _ => "",
    };
}
