namespace QProject;

/// <summary>The contents of a pack, by kind.</summary>
public sealed class PromoPack
{
    public List<int> listGunID = [];

    /// <summary>Skins that include their gun, by its picture name.</summary>
    public Dictionary<string, List<int>> listSkin = [];

    /// <summary>Skins without their gun, by its picture name.</summary>
    public Dictionary<string, List<int>> listSkinOnly = [];
    public int goldAmount, cashAmount, grenadeAmount, aidKidAmount;
    public List<PromoBoost> listBoost = [];
    public List<string> listGloves = [];

    /// <summary>Numbers of pieces of guns, by the gun's picture name.</summary>
    public Dictionary<string, int> dicGunPieces = [];

    /// <summary>Everything that the pack gives, in the order in which it is granted.</summary>
    public IEnumerable<Reward> Rewards => new IEnumerable<Reward>[]
    {
        listGunID.Select(static gun => new Reward(RewardKind.StockedGun, gun, QPPConst.numOfBullet)),
        GetSkinRewards(listSkin, RewardKind.GunWithSkin),
        GetSkinRewards(listSkinOnly, RewardKind.Skin),
        listGloves.Select(Tables.configHandSkin.GetConfigByName).OfType<HandSkinRecord>()
            .Select(static glove => new Reward(RewardKind.Glove, glove.handID, 1)),
        dicGunPieces.Select(static pieces => Reward.OfSkin(RewardKind.SkinPieces, RecommendPackMng.GetGunID(pieces.Key), 0, pieces.Value)),
        [
            new(RewardKind.Gold, goldAmount), new(RewardKind.Cash, cashAmount),
            new(RewardKind.AidKits, aidKidAmount), new(RewardKind.Grenades, grenadeAmount),
        ],
        listBoost.Select(static boost => new Reward(RewardKind.Boost, boost.type, boost.amount)),
    }.SelectMany(static kind => kind).Where(static reward => reward.Amount > 0);

    static IEnumerable<Reward> GetSkinRewards(Dictionary<string, List<int>> skins, RewardKind kind) => skins.SelectMany(gun =>
        gun.Value.Select(skin => Reward.OfSkin(kind, RecommendPackMng.GetGunID(gun.Key), skin)));
}
