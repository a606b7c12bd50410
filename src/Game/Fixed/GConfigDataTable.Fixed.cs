namespace GFramework;

public partial class GConfigDataTable<TDataRecord>
{
    /// <summary>
    /// Returns all rows with a key in the order of the text; null if there are none. The list must not be changed.
    /// </summary>
    public List<TDataRecord>? FindRecordsByIndex<TIndex>(string? indexName, TIndex value) where TIndex : notnull
    {
        if (!TryGetIndex(indexName, out object? found))
            throw CreateIndexException("Index not found 2", "", indexName);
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
