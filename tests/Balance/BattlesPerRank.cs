using QProject;

namespace Morvane.Balance;

/// <summary>Counts the battles that the player fights at each rank.</summary>
sealed class BattlesPerRank
{
    readonly SortedDictionary<int, int> battles = [];

    public void CountBattle()
    {
        int rank = Game.level;
        battles[rank] = battles.GetValueOrDefault(rank) + 1;
    }

    public void Print(TextWriter output) =>
        output.WriteLine($"battles at each rank: {string.Join("  ", battles.Select(static entry => $"{entry.Key}:{entry.Value}"))}");
}
