using QProject;

namespace Morvane.Monkey;

/// <summary>
/// Everything that a player has, by name. Supplies are used up by fighting; goods are only won, bought or earned.
/// </summary>
sealed class Belongings
{
    public SortedDictionary<string, long> Supplies { get; } = [];

    public SortedDictionary<string, long> Goods { get; } = [];

    /// <summary>The player's progress on the map. Entering a battle may add missions, whatever its result.</summary>
    public SortedDictionary<string, long> Missions { get; } = [];

    public Belongings(QSystem game)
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
        Add(Goods, "lent boost", record.inventoryBoostItemTimeOfPlay);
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
            (Goods[$"trial tickets {week}"], Goods[$"trial tokens {week}"]) = (record.crossbowminieventdata[week].ticket, record.crossbowminieventdata[week].token);
    }

    static void Add(SortedDictionary<string, long> list, string name, Dictionary<int, int> counts, int more = 0)
    {
        foreach (var (which, count) in counts)
            if (count + more != 0)
                list[$"{name} {which}"] = count + more;
    }

    /// <summary>Returns the differences to another player; empty if there are none.</summary>
    public string Against(Belongings other) => string.Join(", ", Differences(Goods, other.Goods)
        .Concat(Differences(Supplies, other.Supplies)).Concat(Differences(Missions, other.Missions)));

    public string GoodsAgainst(Belongings other) => string.Join(", ", Differences(Goods, other.Goods));

    /// <summary>
    /// Returns what the player has gained, and money that is missing. Leaving a battle may use up
    /// supplies, but must neither pay nor buy anything.
    /// </summary>
    public string WonOrBoughtSince(Belongings there) => string.Join(", ", Goods.Concat(Supplies)
        .Select(good => (good.Key, good.Value, Before: there.Goods.GetValueOrDefault(good.Key) + there.Supplies.GetValueOrDefault(good.Key)))
        .Where(static good => good.Value > good.Before || (good.Key is "cash" or "gold" && good.Value < good.Before))
        .Select(static good => $"{good.Key} {good.Value} not {good.Before}"));

    /// <summary>Whether the player has at most the supplies of the other.</summary>
    public bool HasNoMoreSupplies(Belongings other) => Supplies.All(pair => pair.Value <= other.Supplies.GetValueOrDefault(pair.Key));

    /// <summary>Returns the amounts that are not between those of two other players.</summary>
    public string Outside(Belongings one, Belongings other) => string.Join(", ", Goods.Keys.Union(one.Goods.Keys).Union(other.Goods.Keys)
        .Select(name => (Name: name, Here: Goods.GetValueOrDefault(name), One: one.Goods.GetValueOrDefault(name), Other: other.Goods.GetValueOrDefault(name)))
        .Where(static good => good.Here < Math.Min(good.One, good.Other) || good.Here > Math.Max(good.One, good.Other))
        .Select(static good => $"{good.Name} {good.Here} not from {good.One} to {good.Other}"));

    static IEnumerable<string> Differences(SortedDictionary<string, long> here, SortedDictionary<string, long> there) => here.Keys.Union(there.Keys)
        .Where(name => here.GetValueOrDefault(name) != there.GetValueOrDefault(name))
        .Select(name => $"{name} {here.GetValueOrDefault(name)} not {there.GetValueOrDefault(name)}");
}
