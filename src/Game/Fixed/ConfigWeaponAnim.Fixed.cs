namespace QProject;

public sealed partial class ConfigWeaponAnim
{
    public List<GunConfigRecord> GetListRecord() => [.. records];
}
