using QProject;

namespace Morvane.Monkey;

/// <summary>
/// Everything that a player has, by name. Supplies are used up by fighting; goods are only won, bought or earned.
/// </summary>
sealed class PlayerSnapshot
{
    public SortedDictionary<string, long> Supplies { get; } = [];

    public SortedDictionary<string, long> Goods { get; } = [];

    /// <summary>The player's progress on the map. Entering a battle may add missions, whatever its result.</summary>
    public SortedDictionary<string, long> Missions { get; } = [];

    public PlayerSnapshot(QSystem game)
    {
        var record = game.userData;
        (Supplies["grenades"], Supplies["aid kits"]) = (record.grenadesCount, record.aidKitCount);
        foreach (int gun in record.inventory.Keys)                          // the bullets of trial guns come and go
            Supplies[$"bullets {gun}"] = record.ammoInventory.GetValueOrDefault(gun);
        foreach (var (armour, state) in record.armor)
            Supplies[$"armour {armour}"] = state.durability;

        (Goods["cash"], Goods["gold"], Goods["spent dollars"]) = (record.gameMoney, record.payMoney, (long)record.purchasedmoney);
        (Goods["rank"], Goods["skulls"]) = (record.levelQuestMission, record.currSkull);
        (Goods["event tokens"], Goods["boss score"]) = (record.lazyEventTokens, record.lazyEventFrankensteinScore);
        (Missions["mission"], Goods["sniper mission"], Goods["spins"]) = (record.curIndexMission, record.CurMissionSniper, record.totalSpinCount);
        Add(Goods, "gun", record.inventory, 1);
        Add(Goods, "boost", record.inventoryBoostItem);
        Add(Goods, "boost for some battles", record.inventoryBoostItemTimeOfPlay);
        foreach (var (gun, skins) in record.gunSkinData)
            Add(Goods, $"skin of {gun}", skins.PartInfo);
        foreach (int glove in record.listHandSkin ?? [])
            Goods[$"glove {glove}"] = 1;
        foreach (var mission in record.dicMission.Values)
            Missions[$"open mission {mission.battleInfoID}"] = 1;
        foreach (var quest in record.questMissionData?.Keys.AsEnumerable() ?? [])
            Goods[$"quest {quest}"] = 1;
        Goods["daily quests done"] = record.dailyQuestData.Count(static quest => quest.status != DailyQuestStatus.NEW);
        for (int week = 0; week < record.crossbowminieventdata.Count; week++)
            (Goods[$"trial tickets {week}"], Goods[$"trial tokens {week}"]) =
                (record.crossbowminieventdata[week].ticket, record.crossbowminieventdata[week].token);
    }

    static void Add(SortedDictionary<string, long> amounts, string name, Dictionary<int, int> counts, int offset = 0)
    {
        foreach (var (id, count) in counts)
            if (count + offset != 0)
                amounts[$"{name} {id}"] = count + offset;
    }

    /// <summary>Returns the differences to another player; empty if there are none.</summary>
    public string GetDifferences(PlayerSnapshot other) => string.Join(", ", ListDifferences(Goods, other.Goods)
        .Concat(ListDifferences(Supplies, other.Supplies)).Concat(ListDifferences(Missions, other.Missions)));

    public string GetGoodsDifferences(PlayerSnapshot other) => string.Join(", ", ListDifferences(Goods, other.Goods));

    /// <summary>
    /// Returns what the player has gained, and money that is missing. Leaving a battle may use up
    /// supplies, but must neither pay nor buy anything.
    /// </summary>
    public string GetGainsSince(PlayerSnapshot earlier) => string.Join(", ", Goods.Concat(Supplies)
        .Select(good => (good.Key, good.Value, Before: earlier.Goods.GetValueOrDefault(good.Key) + earlier.Supplies.GetValueOrDefault(good.Key)))
        .Where(static good => good.Value > good.Before || (good.Key is "cash" or "gold" && good.Value < good.Before))
        .Select(static good => $"{good.Key} {good.Value} instead of {good.Before}"));

    /// <summary>Whether the player has at most the supplies of the other.</summary>
    public bool HasAtMostSuppliesOf(PlayerSnapshot other) => Supplies.All(pair => pair.Value <= other.Supplies.GetValueOrDefault(pair.Key));

    /// <summary>Returns the amounts that are not between those of two other players.</summary>
    public string GetAmountsOutside(PlayerSnapshot first, PlayerSnapshot second) => string.Join(", ", Goods.Keys
        .Union(first.Goods.Keys).Union(second.Goods.Keys)
        .Select(name => (Name: name, Amount: Goods.GetValueOrDefault(name),
            First: first.Goods.GetValueOrDefault(name), Second: second.Goods.GetValueOrDefault(name)))
        .Where(static good => good.Amount < Math.Min(good.First, good.Second) || good.Amount > Math.Max(good.First, good.Second))
        .Select(static good => $"{good.Name} {good.Amount} instead of {good.First} to {good.Second}"));

    static IEnumerable<string> ListDifferences(SortedDictionary<string, long> first, SortedDictionary<string, long> second) => first.Keys.Union(second.Keys)
        .Where(name => first.GetValueOrDefault(name) != second.GetValueOrDefault(name))
        .Select(name => $"{name} {first.GetValueOrDefault(name)} instead of {second.GetValueOrDefault(name)}");
}
