namespace QProject;

// What the live event changes in battles.
public sealed partial class LazyEventController
{
    /// <summary>Id of the event's object in quests that require objects to be destroyed.</summary>
    const int EventObject = 3;

    public int GetNumberOfZombieEquip() => zombieEquip?.records.Count ?? 0;

    public ConfigLazyEventZombieEquipRecord? GetZombieEventEquipByIndex(int index) => zombieEquip?.records[index];

    public ConfigLazyEventZombieEquipRecord? GetZombieEventEquipById(int id) => zombieEquip?.GetConfigById((ushort)id);

    /// <summary>Returns how a piece of equipment is placed on a zombie.</summary>
    public ConfigLazyEventZombieEquipDetailRecord? GetZombieEventEquipDetail(ushort equipid, ushort zombieid) =>
        zombieEquipDetail?.GetConfigById(equipid, zombieid);

    /// <summary>Whether a quest requires the event's objects to be shot. Only then do they appear in battles.</summary>
    public bool HaveQuestShotEventObject() =>
        EventStatics.Form == EventForm.FORM1 && Tables.configEventQuest?.HaveQuestType(EventQuestType.Destroy, EventObject) == true;
}
