using Morvane.Engine;

namespace QProject;

/// <summary>Rewards for hitting the rings of a bullseye.</summary>
public sealed class CrossbowBullseyeRewardInfo : GConfigDataTable<CrossbowBullseyeRewardInfoRecord>
{
    protected override void OnDataLoaded() => ForEachRow(ring => ring.ParseData());

    public CrossbowBullseyeRewardInfoRecord? GetRecordsById(int colorId) => records.Find(ring => ring.ColorId == colorId);

    /// <summary>Rolls what a hit drops: each type once, in alphabetical order.</summary>
    public List<CrossbowBullseyeRewardInfoRecordLite> GetItemsById(int colorId)
    {
        var amounts = new SortedDictionary<string, int>(StringComparer.Ordinal);
        foreach (var group in GetRecordsById(colorId)?.drops ?? [])
            if (group.Length > 0)
            {
                var drop = group.Length == 1 ? group[0] : Draw(group);
                amounts[drop.Type] = amounts.GetValueOrDefault(drop.Type) + drop.Amount;
            }
        return [.. amounts.Select(drop => new CrossbowBullseyeRewardInfoRecordLite(drop.Key, drop.Value))];
    }

    /// <summary>Draws one of the alternatives. If their chances add up to less than 100, the first one gets the rest.</summary>
    static (string Type, int Rate, int Amount) Draw((string Type, int Rate, int Amount)[] group)
    {
        int roll = RandomSource.Engine.Next(1, 101);
        foreach (var drop in group)
            if ((roll -= drop.Rate) <= 0)
                return drop;
        return group[0];
    }
}
