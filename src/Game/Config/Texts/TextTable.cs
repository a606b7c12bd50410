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

    // Whoever reports that a table is broken asks for texts, too: also of the table that is.
    public ResourceStringConfig? GetConfigByID(int id) =>
        IsFieldIndexed(nameof(ResourceStringConfig.id)) ? FindRecordByIndex(nameof(ResourceStringConfig.id), id) : null;

    public ResourceStringConfig? GetConfigByTextE(string? text) =>
        string.IsNullOrEmpty(text) || !IsFieldIndexed(nameof(ResourceStringConfig.strKey)) ? null : FindRecordByIndex(nameof(ResourceStringConfig.strKey), text.ToLowerInvariant());
}
