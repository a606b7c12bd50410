namespace QProject;

/// <summary>Texts in all languages, found by number or by their English wording.</summary>
public abstract class TextTable : GConfigDataTable<ResourceStringConfig>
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
