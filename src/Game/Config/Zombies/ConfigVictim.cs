namespace QProject;

/// <summary>People whom the player has to protect.</summary>
public sealed partial class ConfigVictim : GConfigDataTable<ConfigVictimRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigVictimRecord.Id));

    public ConfigVictimRecord? GetRecordById(int id) => FindRecordByIndex(nameof(ConfigVictimRecord.Id), id);
}
