namespace QProject;

public sealed partial class ConfigVictim
{
    public ConfigVictimRecord? GetRecordByName(string name) => records.Find(victim => victim.Name == name);
}
