namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class ConfigWeaponAnim
{
    public List<GunConfigRecord> GetListRecord() => [.. records];
}
