namespace QProject;

public static partial class LootBoxManager
{
    /// <summary>Whether the map shows crates. This is off, but crates in a save are kept.</summary>
    public static readonly bool ENABLE_LOOTBOX;

    public const int MaxLootBox = 5;

    /// <summary>Returns the index of a free place for a found crate; -1 if there is none.</summary>
    public static int GetEmptySlot() => Record.lootboxs.FindIndex(Math.Min(1, Record.lootboxs.Count), static box => box == null);

    /// <summary>Returns a random type for a found crate.</summary>
    public static LootBoxType DropLootBox()
    {
        int bound = Percent;
        foreach (var row in Tables.configLootBox.records)
        {
            if (Random.Next(0, bound) < row.DropRate)
                return (LootBoxType)row.Type;
            bound -= row.DropRate;
        }
        return LootBoxType.Silver;
    }

    /// <summary>Adds the free crate, which is always in the first place.</summary>
    public static void CheckFreeLootBox()
    {
        var free = new LootBox(LootBoxType.Free, 0, LootBoxStatus.Open);
        if (Record.lootboxs.Count == 0)
            Record.lootboxs.Add(free);
        else
            Record.lootboxs[0] ??= free;
    }
}
