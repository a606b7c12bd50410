namespace QProject;

/// <summary>The zombies that missions can spawn, with their stats and equipment.</summary>
public sealed class ConfigZombie : GConfigDataTable<ZombieRecord>
{
    protected override void OnDataLoaded()
    {
        RebuildIndexField<int>(nameof(ZombieRecord.zombieId));
        ForEachRow(zombie => zombie.ParseData());
    }

    public ZombieRecord? GetZombieRecord(int zombieId) => FindRecordByIndex(nameof(ZombieRecord.zombieId), zombieId);
}
