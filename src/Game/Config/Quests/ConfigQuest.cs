namespace QProject;

/// <summary>The rank quests, in the order in which the player gets them.</summary>
public sealed class ConfigQuest : GConfigDataTable<QuestRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(QuestRecord.questId));

    public QuestRecord? GetQuest(int questId) => FindRecordByIndex(nameof(QuestRecord.questId), questId);
}
