namespace QProject;

/// <summary>Equipment that zombies wear or hold during an event.</summary>
public sealed class ConfigLazyEventZombieEquip : GConfigDataTable<ConfigLazyEventZombieEquipRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<ushort>(nameof(ConfigLazyEventZombieEquipRecord.EquipId));

    public ConfigLazyEventZombieEquipRecord? GetConfigById(ushort equipid) =>
        FindRecordByIndex(nameof(ConfigLazyEventZombieEquipRecord.EquipId), equipid);
}
