namespace QProject;

/// <summary>Texts in all languages, found by id or by their English text.</summary>
public abstract class TextTable : GConfigDataTable<ResourceStringConfig>
{
    protected override void OnDataLoaded()
    {
        ForEachRow(text => text.ParseData());
        RebuildIndexField<string>(nameof(ResourceStringConfig.strKey));
        RebuildIndexField<int>(nameof(ResourceStringConfig.id));
    }

    // Error messages about a broken table need texts too, even from that table. So a missing index must not throw.
    public ResourceStringConfig? GetConfigByID(int id) =>
        IsFieldIndexed(nameof(ResourceStringConfig.id)) ? FindRecordByIndex(nameof(ResourceStringConfig.id), id) : null;

    public ResourceStringConfig? GetConfigByTextE(string? text) =>
        string.IsNullOrEmpty(text) || !IsFieldIndexed(nameof(ResourceStringConfig.strKey))
            ? null
            : FindRecordByIndex(nameof(ResourceStringConfig.strKey), text.ToLowerInvariant());
}
