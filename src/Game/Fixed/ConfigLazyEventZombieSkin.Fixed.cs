namespace QProject;

public sealed partial class ConfigLazyEventZombieSkin
{
    public ConfigLazyEventZombieSkinRecord? GetConfigById(ushort zombieid) =>
        FindRecordByIndex(nameof(ConfigLazyEventZombieSkinRecord.ZombieId), zombieid);
}
