namespace QProject;

/// <summary>Describes rewards in the player's language, for messages.</summary>
public static class RewardNames
{
    /// <summary>Returns a line for each item, with its sum over all rewards.</summary>
    public static string Describe(IEnumerable<Reward> rewards) => string.Join('\n', rewards.GroupBy(static reward => (reward.Kind, reward.Id))
        .Select(static group => Describe(group.First() with { Amount = group.Sum(static reward => reward.Amount) })).OfType<string>());

    /// <summary>Returns null for rewards without a name, such as the points of an event.</summary>
    static string? Describe(Reward reward)
    {
        var (gun, skin) = reward.SkinOfGun;
        int? name = reward.Kind switch
        {
            RewardKind.Gold => TextId.Gold,
            RewardKind.Cash => TextId.Cash,
            RewardKind.Grenades => GetShopName(QSystem.GrenadesShopId),
            RewardKind.AidKits => GetShopName(QSystem.AidKitsShopId),
            RewardKind.Boost => GetShopName(QSystem.FirstBoostShopId + reward.Id),
            RewardKind.GunWithSkin or RewardKind.SkinPieces => GunSkinManager.instance.GetNameID(gun, skin),
            RewardKind.Glove => Tables.configHandSkin.GetIDSkinRecords(reward.Id)?.nameID,
            _ => null,
        };
        if (name is not { } text)
            return null;
        string amount = $" ×{QUtil.GetStringFormatNum(reward.Amount)}";
        return QUtil.GetString(text) + reward.Kind switch
        {
            RewardKind.GunWithSkin or RewardKind.Glove => "",
            RewardKind.SkinPieces => $" ({QUtil.GetString(TextId.Pieces)}){amount}",
            _ => amount,
        };

        static int? GetShopName(int item) => Tables.configBasicGamePack.GetConfigByTypeA((byte)item)?.idText;
    }
}
