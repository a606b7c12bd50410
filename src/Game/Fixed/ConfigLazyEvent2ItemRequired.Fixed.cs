namespace QProject;

public sealed partial class ConfigLazyEvent2ItemRequired
{
    public List<ConfigLazyEvent2ItemRequiredRecord> GetListRank() => records;
}
