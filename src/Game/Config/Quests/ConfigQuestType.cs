namespace QProject;

/// <summary>Texts for each type of quest.</summary>
public sealed class ConfigQuestType : GConfigDataTable<QuestTypeRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(QuestTypeRecord.questType));

    public QuestTypeRecord? GetQuest(byte questType) => FindRecordByIndex(nameof(QuestTypeRecord.questType), questType);
}
