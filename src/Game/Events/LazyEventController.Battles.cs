namespace QProject;

/// <summary>What the live event changes in battles.</summary>
public sealed partial class LazyEventController
{
    /// <summary>Number of the event's thing among those that can be destroyed.</summary>
    const int EventObject = 3;

    public int GetNumberOfZombieEquip() => zombieEquip?.records.Count ?? 0;

    public ConfigLazyEventZombieEquipRecord? GetZombieEventEquipByIndex(int index) => zombieEquip?.records[index];

    public ConfigLazyEventZombieEquipRecord? GetZombieEventEquipById(int id) => zombieEquip?.GetConfigById((ushort)id);

    /// <summary>How a piece sits on a kind of zombie.</summary>
    public ConfigLazyEventZombieEquipDetailRecord? GetZombieEventEquipDetail(ushort equipid, ushort zombieid) =>
        zombieEquipDetail?.GetConfigById(equipid, zombieid);

    /// <summary>A quest of the event asks for its things to be shot: then they stand in battles.</summary>
    public bool HaveQuestShotEventObject() =>
        EventStatics.Form == EventForm.FORM1 && Tables.configEventQuest?.HaveQuestType(EventQuestType.Destroy, EventObject) == true;
}
