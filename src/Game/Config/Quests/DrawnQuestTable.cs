namespace QProject;

/// <summary>Quests that are drawn at random by their chances.</summary>
public abstract partial class DrawnQuestTable<TQuest, TText> : GConfigDataTable<TQuest> where TQuest : DrawnQuestRecord<TText>, new()
{
    protected override void OnDataLoaded()
    {
        RebuildIndexField<int>(nameof(DrawnQuestRecord<>.index));
        short sum = 0;
        foreach (var quest in records)
            quest.rate = sum += quest.rate;
    }

    /// <summary>
    /// Returns the quest for a random number from 1 to 100; null if the chances add up to less than the number.
    /// </summary>
    public TQuest? PickQuest(int roll) => records.Find(quest => quest.rate >= roll);

    public int CountAvailableQuest() => records.Count(quest => quest.rate > 0);
}
