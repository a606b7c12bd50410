namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class ConfigLazyEvent2ItemRequired
{
    public List<ConfigLazyEvent2ItemRequiredRecord> GetListRank() => records;
}
