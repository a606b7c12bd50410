namespace GFramework;

public partial class GConfigDataTable<TDataRecord>
{
    /// <summary>All rows with that key in the order of the text, not to be changed; null when there is none.</summary>
    public List<TDataRecord>? FindRecordsByIndex<TIndex>(string? indexName, TIndex value) where TIndex : notnull
    {
        if (!TryGetIndex(indexName, out object? found))
            throw Missing("Index not found 2", "", indexName);
        if (found is not IndexField<TIndex> index)
            throw new InvalidOperationException("Index type mismatch");
        return index.Entries.GetValueOrDefault(value) switch
        {
            null => null,
            List<TDataRecord> all => all,
            var one => [(TDataRecord)one],
        };
    }
}
