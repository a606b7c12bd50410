namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class ConfigVictimOnMap
{
    public ConfigVictimOnMapRecord? GetRecordById(int id) => FindRecordByIndex(nameof(ConfigVictimOnMapRecord.Id), id);
}
