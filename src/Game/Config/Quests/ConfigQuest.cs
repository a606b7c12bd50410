namespace QProject;

/// <summary>The quests in the order in which they are given out.</summary>
public sealed class ConfigQuest : GConfigDataTable<QuestRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(QuestRecord.questId));

    public QuestRecord? GetQuest(int questId) => FindRecordByIndex(nameof(QuestRecord.questId), questId);
}
