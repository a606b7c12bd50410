namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class ConfigLazyEventZombieSkin
{
    public ConfigLazyEventZombieSkinRecord? GetConfigById(ushort zombieid) =>
        FindRecordByIndex(nameof(ConfigLazyEventZombieSkinRecord.ZombieId), zombieid);
}
