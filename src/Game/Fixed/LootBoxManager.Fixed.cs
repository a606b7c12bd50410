namespace QProject;

public static partial class LootBoxManager
{
    /// <summary>The map shows no crates; those in a save are kept.</summary>
    public static readonly bool ENABLE_LOOTBOX;

    public const int MaxLootBox = 5;

    /// <summary>Where a found crate can stand; -1 without room.</summary>
    public static int GetEmptySlot() => Record.lootboxs.FindIndex(Math.Min(1, Record.lootboxs.Count), static box => box == null);

    /// <summary>Draws the kind of a found crate.</summary>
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

    /// <summary>The first place always holds the free crate.</summary>
    public static void CheckFreeLootBox()
    {
        var free = new LootBox(LootBoxType.Free, 0, LootBoxStatus.Open);
        if (Record.lootboxs.Count == 0)
            Record.lootboxs.Add(free);
        else
            Record.lootboxs[0] ??= free;
    }
}
