namespace QProject;

/// <summary>What the live event changes in battles.</summary>
public sealed partial class LazyEventController
{
    /// <summary>Where things stand that the event wants to be shot.</summary>
    public ConfigEnvironmentPosition? configEventObjectPos;

    public int GetNumberOfZombieEquip() => zombieEquip?.records.Count ?? 0;

    public ConfigLazyEventZombieEquipRecord? GetZombieEventEquipByIndex(int index) => zombieEquip?.records[index];

    public ConfigLazyEventZombieEquipRecord? GetZombieEventEquipById(int id) => zombieEquip?.GetConfigById((ushort)id);

    /// <summary>How a piece sits on a kind of zombie.</summary>
    public ConfigLazyEventZombieEquipDetailRecord? GetZombieEventEquipDetail(ushort equipid, ushort zombieid) =>
        zombieEquipDetail?.GetConfigById(equipid, zombieid);

    public int GetNumberOfZombieSkin() => zombieSkin?.records.Count ?? 0;

    public ConfigLazyEventZombieSkinRecord? GetZombieEventSkinByIndex(int index) => zombieSkin?.records[index];

    public ConfigLazyEventZombieSkinRecord? GetZombieEventSkinById(int id) => zombieSkin?.GetConfigById((ushort)id);

    /// <summary>The factor on the health of the boss challenge's zombies.</summary>
    public float GetZombieBiasHealthBattleFrankenstein() => 1;

    public bool HaveQuestShotEventObject() => false;
}
