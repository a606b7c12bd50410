namespace QProject;

/// <summary>Quests to draw from by their weights.</summary>
public abstract partial class DrawnQuestTable<TQuest, TText> : GConfigDataTable<TQuest> where TQuest : DrawnQuestRecord<TText>, new()
{
    protected override void OnDataLoaded()
    {
        RebuildIndexField<int>(nameof(DrawnQuestRecord<>.index));
        short sum = 0;
        foreach (var quest in records)
            quest.rate = sum += quest.rate;
    }

    /// <summary>The first whose summed weight reaches a number from 1 to 100; null when the weights end before it.</summary>
    public TQuest? GetDrawn(int number) => records.Find(quest => quest.rate >= number);

    public int CountAvailableQuest() => records.Count(quest => quest.rate > 0);
}
