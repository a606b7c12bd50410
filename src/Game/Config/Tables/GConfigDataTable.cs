using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Reflection;
using Morvane.Engine;
using QProject;

namespace GFramework;

/// <summary>
/// The rows of a table, with indexes on some of their fields. Callers get the table's own rows, and must not change them.
/// </summary>
public partial class GConfigDataTable<TDataRecord> : IConfigDataTable, IEnumerable<TDataRecord> where TDataRecord : class, new()
{
    /// <summary>An index. Each key refers to its row, or to a list if several rows have it.</summary>
    sealed class IndexField<TIndex>(int capacity) where TIndex : notnull
    {
        public Dictionary<TIndex, object> Entries { get; } = new(capacity);
    }

    const string NoContent = "Content is null or empty";

    Dictionary<string, object>? indices;
    bool isAppendLoading;

    // Only filled while the table loads, to report the line of an error.
    readonly List<(string Source, TDataRecord[] Rows, List<int> Lines)> loading = [];

    public GConfigDataTable(string name) => this.name = name;

    public GConfigDataTable() => name = GetType().Name;

    public List<TDataRecord> records { get; } = [];

    public string name { get; }

    public bool isLoaded { get; private set; }

    public bool isEmpty => records.Count == 0;

    public int count => records.Count;

    public virtual string GetName() => name;

    /// <summary>Starts a load from several texts. The table is ready after <see cref="EndLoadAppend"/>.</summary>
    public virtual void BeginLoadAppend() => isAppendLoading = true;

    public virtual void EndLoadAppend()
    {
        if (!isAppendLoading)
            return;
        FinishLoad();
        isAppendLoading = false;
    }

    public virtual void LoadFromString(string? content) => Load(content, name);

    public virtual void LoadFromAsset(string? asset) => LoadAsset(asset, name);

    public virtual void LoadFromAssetPath(string? assetPath)
    {
        if (string.IsNullOrEmpty(assetPath))
            throw new ArgumentException("Asset path is null or empty");
        LoadAsset(TableSource.Find(assetPath), assetPath);
    }

    /// <summary>Removes the rows. The indexes stay unchanged until the next load.</summary>
    public virtual void Clear()
    {
        records.Clear();
        isLoaded = false;
    }

    public virtual IEnumerator<TDataRecord> GetEnumerator() => records.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>Called when all rows are loaded. Builds the indexes and other derived data.</summary>
    protected virtual void OnDataLoaded() { }

    /// <summary>Creates an error for a row that has already been read, with the line of that row.</summary>
    protected RecordException CreateException(TDataRecord record, string problem)
    {
        foreach (var (source, rows, lines) in loading)
            if (Array.IndexOf(rows, record) is >= 0 and var index)
                return new RecordException(source, lines[index], problem);
        return new RecordException(name, 0, problem);
    }

    /// <summary>Computes derived data for every row. Rows that fail are reported and removed.</summary>
    protected void ForEachRow(Action<TDataRecord> action) => records.RemoveAll(record =>
    {
        try
        {
            action(record);
            return false;
        }
        catch (FormatException error)
        {
            LogSkippedRow(CreateException(record, error.Message));
            return true;
        }
    });

    static void LogSkippedRow(RecordException error) => Log.Error($"{error.Message}. The row is left out");

    /// <summary>Removes and returns the first matching row, such as the one that defines how the table continues.</summary>
    protected TDataRecord? RemoveFirst(Predicate<TDataRecord> match)
    {
        int position = records.FindIndex(match);
        if (position < 0)
            return null;
        var row = records[position];
        records.RemoveAt(position);
        return row;
    }

    public void RebuildIndexField<TIndex>(string fieldName) where TIndex : notnull
    {
        if (isEmpty)
            return;
        var field = typeof(TDataRecord).GetField(fieldName, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            ?? throw new MissingFieldException($"Field [{fieldName}] not found");
        bool isUnique = field.IsDefined(typeof(UniqueAttribute));
        var index = new IndexField<TIndex>(records.Count);
        indices ??= [];
        indices[fieldName] = index;
        foreach (var record in records)
        {
            var key = (TIndex)field.GetValue(record)!;
            if (index.Entries.TryAdd(key, record))
                continue;
            // The table uses the first row with this key. The second one is a mistake that the author should know about.
            if (isUnique)
                Log.Error(CreateException(record, $"{fieldName}: {key} occurs twice").Message);
            if (index.Entries[key] is List<TDataRecord> all)
                all.Add(record);
            else
                index.Entries[key] = new List<TDataRecord> { (TDataRecord)index.Entries[key], record };
        }
    }

    public bool IsFieldIndexed(string fieldName) => indices?.ContainsKey(fieldName) == true;

    /// <summary>Returns the first row with a key; null if there is none.</summary>
    public TDataRecord? FindRecordByIndex<TIndex>(string? indexName, TIndex value) where TIndex : notnull
    {
        if (!TryGetIndex(indexName, out object? found))
            throw CreateIndexException("Index not found 1", ": ", indexName);
        if (found is not IndexField<TIndex> index)
            throw new InvalidOperationException("Index type and search key mismatch");
        object? entry = index.Entries.GetValueOrDefault(value);
        return entry as TDataRecord ?? (entry as List<TDataRecord>)?[0];
    }

    static InvalidOperationException CreateIndexException(string message, string separator, string? indexName) =>
        new(string.IsNullOrEmpty(indexName) ? $"{message}." : message + separator + indexName);

    bool TryGetIndex(string? indexName, [NotNullWhen(true)] out object? index)
    {
        index = null;
        return indices != null && indexName != null && indices.TryGetValue(indexName, out index);
    }

    void LoadAsset(string? asset, string source)
    {
        if (asset == null)
            throw new ArgumentNullException(null, "Asset data is invalid");
        if (asset == "")
            throw new RecordException(source, 1, NoContent);
        Load(asset, source);
    }

    void Load(string? content, string source)
    {
        if (string.IsNullOrEmpty(content))
            throw new ArgumentException(NoContent);
        if (!isAppendLoading && isLoaded)
            Clear();
        int firstNewRow = records.Count;
        if (RecordReader<TDataRecord>.FindUnexpectedColumn(content, source) is { } error)
            Log.Error(error.Message);
        var lines = new List<int>();
        foreach (var fault in RecordReader<TDataRecord>.Read(content, source, records, lines))
            LogSkippedRow(fault);
        loading.Add((source, [.. records[firstNewRow..]], lines));
        if (!isAppendLoading)
            FinishLoad();
    }

    void FinishLoad()
    {
        isLoaded = true;
        try
        {
            OnDataLoaded();
        }
        finally
        {
            loading.Clear();
        }
    }
}
