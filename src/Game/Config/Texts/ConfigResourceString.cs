namespace QProject;

/// <summary>The texts that the code names by number.</summary>
public sealed class ConfigResourceString : GConfigDataTable<ResourceStringConfig>
{
    protected override void OnDataLoaded()
    {
        ForEachRow(text => text.ParseData());
        RebuildIndexField<string>(nameof(ResourceStringConfig.strKey));
        RebuildIndexField<int>(nameof(ResourceStringConfig.id));
    }

    public ResourceStringConfig? GetConfigByID(int id) => FindRecordByIndex(nameof(ResourceStringConfig.id), id);

    public ResourceStringConfig? GetConfigByTextE(string? text) =>
        string.IsNullOrEmpty(text) ? null : FindRecordByIndex(nameof(ResourceStringConfig.strKey), text.ToLowerInvariant());
}
