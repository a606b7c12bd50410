namespace QProject;

/// <summary>Position, rotation and scale of event equipment on each kind of zombie.</summary>
public sealed class ConfigLazyEventZombieEquipDetail : GConfigDataTable<ConfigLazyEventZombieEquipDetailRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<ushort>(nameof(ConfigLazyEventZombieEquipDetailRecord.Id));

    const ushort AnyKind = 1;

    public ConfigLazyEventZombieEquipDetailRecord? GetConfigById(ushort equipid, ushort zombieid) =>
        records.Find(row => row.EquipId == equipid && row.ZombieId == zombieid)
        ?? records.FindLast(row => row.EquipId == equipid && row.ZombieId == AnyKind);
}
