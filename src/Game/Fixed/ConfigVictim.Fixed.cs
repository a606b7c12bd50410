namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class ConfigVictim
{
    public ConfigVictimRecord? GetRecordByName(string name) => records.Find(victim => victim.Name == name);
}
