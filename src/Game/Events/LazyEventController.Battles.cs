namespace QProject;

/// <summary>What the live event changes in battles.</summary>
public sealed partial class LazyEventController
{
    /// <summary>The waves of the boss challenge.</summary>
    public ConfigMission? configMissionFrankenstein;

    /// <summary>Where things stand that the event wants to be shot.</summary>
    public ConfigEnvironmentPosition? configEventObjectPos;

    /// <summary>What it puts on zombies.</summary>
    public ConfigLazyEventZombieEquip? zombieEquip;

    /// <summary>Who comes to the boss challenge in other clothes.</summary>
    public ConfigLazyEventFrankensteinSkin? configFrankensteinSkin;

    public int GetNumberOfZombieEquip() => zombieEquip?.records.Count ?? 0;

    public ConfigLazyEventZombieEquipRecord? GetZombieEventEquipByIndex(int index) => zombieEquip?.records[index];

    /// <summary>The factor on the health of the boss challenge's zombies.</summary>
    public float GetZombieBiasHealthBattleFrankenstein() => 1;

    public bool HaveQuestShotEventObject() => false;
}
