namespace QProject;

public sealed class ConfigEventQuest : DrawnQuestTable<EventQuestRecord, int>
{
    public bool HaveQuestType(EventQuestType type, int objectid = -1) =>
        records.Exists(quest => quest.questType == (int)type && quest.objId == objectid);
}
