namespace QProject;

/// <summary>How the guns look and sound in the player's hands.</summary>
public sealed partial class ConfigWeaponAnim() : GConfigDataTable<GunConfigRecord>("GunConfig")
{
    Dictionary<string, string>? folders;

    /// <summary>Folder of each gun below "Guns/", by <see cref="ItemConfig.picName"/>.</summary>
    public IReadOnlyDictionary<string, string> Folders => folders ??= Tables.configItem.records
        .Where(gun => GetConfigGunByID(gun.idItem) != null)
        .ToDictionary(static gun => gun.picName, gun => GetConfigGunByID(gun.idItem)!.modelName.Split('/')[1]);

    protected override void OnDataLoaded()
    {
        RebuildIndexField<int>(nameof(GunConfigRecord.id));
        ForEachRow(gun => gun.ParseData());
    }

    public GunConfigRecord? GetConfigGunByID(int ID) => FindRecordByIndex(nameof(GunConfigRecord.id), ID);
}
