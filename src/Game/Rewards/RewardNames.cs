namespace QProject;

/// <summary>Describes rewards in the player's language, for messages.</summary>
public static class RewardNames
{
    /// <summary>Returns a line for each item, with its sum over all rewards.</summary>
    public static string Of(IEnumerable<Reward> rewards) => string.Join('\n', rewards.GroupBy(static reward => (reward.Kind, reward.Id))
        .Select(static same => Of(same.First() with { Amount = same.Sum(static reward => reward.Amount) })).OfType<string>());

    /// <summary>Returns null for rewards without a name, such as the points of an event.</summary>
    static string? Of(Reward reward)
    {
        var (gun, skin) = reward.SkinOfGun;
        int? name = reward.Kind switch
        {
            RewardKind.Gold => TextId.Gold,
            RewardKind.Cash => TextId.Cash,
            RewardKind.Grenades => InShop(QSystem.GrenadesInShop),
            RewardKind.AidKits => InShop(QSystem.AidKitsInShop),
            RewardKind.Boost => InShop(QSystem.FirstBoostInShop + reward.Id),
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

        static int? InShop(int item) => Tables.configBasicGamePack.GetConfigByTypeA((byte)item)?.idText;
    }
}
