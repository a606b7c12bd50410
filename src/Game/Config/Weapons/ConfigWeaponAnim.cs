namespace QProject;

/// <summary>How the guns look and sound in the player's hands.</summary>
public sealed partial class ConfigWeaponAnim() : GConfigDataTable<GunConfigRecord>("GunConfig")
{
    protected override void OnDataLoaded()
    {
        RebuildIndexField<int>(nameof(GunConfigRecord.id));
        ForEachRow(gun => gun.ParseData());
    }

    public GunConfigRecord? GetConfigGunByID(int ID) => FindRecordByIndex(nameof(GunConfigRecord.id), ID);
}
