namespace QProject;

public sealed class ConfigZombieType : GConfigDataTable<ZombieType>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ZombieType.zombieType));

    public ZombieType? GetZombieType(int zombieType) => FindRecordByIndex(nameof(ZombieType.zombieType), zombieType);
}
