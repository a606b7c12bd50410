namespace QProject;

/// <summary>Armour that the player can wear.</summary>
public sealed class ConfigPlayerArmor : GConfigDataTable<ConfigPlayerArmorRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigPlayerArmorRecord.ID));

    public ConfigPlayerArmorRecord? GetConfigPlayerRecordByID(int ID) =>
        FindRecordByIndex(nameof(ConfigPlayerArmorRecord.ID), ID);

    public List<ConfigPlayerArmorRecord> GetAllConfigRecord() => records;
}
