namespace QProject;

/// <summary>Position, rotation and scale of event equipment on each kind of zombie.</summary>
public sealed class ConfigLazyEventZombieEquipDetail : GConfigDataTable<ConfigLazyEventZombieEquipDetailRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<ushort>(nameof(ConfigLazyEventZombieEquipDetailRecord.Id));

    const ushort AnyKind = 1;

    public ConfigLazyEventZombieEquipDetailRecord? GetConfigById(ushort equipmentId, ushort zombieId) =>
        records.Find(row => row.EquipId == equipmentId && row.ZombieId == zombieId)
        ?? records.FindLast(row => row.EquipId == equipmentId && row.ZombieId == AnyKind);
}
