using QProject;

namespace Morvane.Monkey;

/// <summary>All that a player has, by its name. What is used up by fighting is told apart from what is only won, bought or earned.</summary>
sealed class Belongings
{
    public SortedDictionary<string, long> Supplies { get; } = [];

    public SortedDictionary<string, long> Goods { get; } = [];

    /// <summary>How far the player is on the map. A battle that was entered may bring further missions, however it ended.</summary>
    public SortedDictionary<string, long> Missions { get; } = [];

    public Belongings(QSystem game)
    {
        var record = game.userData;
        (Supplies["grenades"], Supplies["aid kits"]) = (record.grenadesCount, record.aidKitCount);
        foreach (int gun in record.inventory.Keys)                          // those of lent guns come and go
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

    /// <summary>How this differs from others; empty when they are the same.</summary>
    public string Against(Belongings other) => string.Join(", ", Differences(Goods, other.Goods)
        .Concat(Differences(Supplies, other.Supplies)).Concat(Differences(Missions, other.Missions)));

    public string GoodsAgainst(Belongings other) => string.Join(", ", Differences(Goods, other.Goods));

    /// <summary>What is more here than there, and money that is less: who leaves a battle has used things up, but neither won nor bought any.</summary>
    public string WonOrBoughtSince(Belongings there) => string.Join(", ", Goods.Concat(Supplies)
        .Select(good => (good.Key, good.Value, Before: there.Goods.GetValueOrDefault(good.Key) + there.Supplies.GetValueOrDefault(good.Key)))
        .Where(static good => good.Value > good.Before || (good.Key is "cash" or "gold" && good.Value < good.Before))
        .Select(static good => $"{good.Key} {good.Value} not {good.Before}"));

    /// <summary>Nothing here is more than there.</summary>
    public bool HasNoMoreSupplies(Belongings other) => Supplies.All(pair => pair.Value <= other.Supplies.GetValueOrDefault(pair.Key));

    /// <summary>Of everything as much as one of the two or something between.</summary>
    public string Outside(Belongings one, Belongings other) => string.Join(", ", Goods.Keys.Union(one.Goods.Keys).Union(other.Goods.Keys)
        .Select(name => (Name: name, Here: Goods.GetValueOrDefault(name), One: one.Goods.GetValueOrDefault(name), Other: other.Goods.GetValueOrDefault(name)))
        .Where(static good => good.Here < Math.Min(good.One, good.Other) || good.Here > Math.Max(good.One, good.Other))
        .Select(static good => $"{good.Name} {good.Here} not from {good.One} to {good.Other}"));

    static IEnumerable<string> Differences(SortedDictionary<string, long> here, SortedDictionary<string, long> there) => here.Keys.Union(there.Keys)
        .Where(name => here.GetValueOrDefault(name) != there.GetValueOrDefault(name))
        .Select(name => $"{name} {here.GetValueOrDefault(name)} not {there.GetValueOrDefault(name)}");
}
