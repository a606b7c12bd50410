using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Reflection;
using Morvane.Engine;
using QProject;

namespace GFramework;

/// <summary>
/// The rows of one table, with indexes over some of their fields. Whoever gets a row gets the table's own: it is read, never
/// changed.
/// </summary>
public partial class GConfigDataTable<TDataRecord> : IConfigDataTable, IEnumerable<TDataRecord> where TDataRecord : class, new()
{
    /// <summary>An index: under each key its row, or the list of them where there are more.</summary>
    sealed class IndexField<TIndex>(int capacity) where TIndex : notnull
    {
        public Dictionary<TIndex, object> Entries { get; } = new(capacity);
    }

    const string NoContent = "Content is null or empty";

    Dictionary<string, object>? indices;
    bool isAppendLoading;

    // Kept only while the table loads, to say on which line a fault stands.
    readonly List<(string Source, TDataRecord[] Rows, List<int> Lines)> loading = [];

    public GConfigDataTable(string name) => this.name = name;

    public GConfigDataTable() => name = GetType().Name;

    public List<TDataRecord> records { get; } = [];

    public string name { get; }

    public bool isLoaded { get; private set; }

    public bool isEmpty => records.Count == 0;

    public int count => records.Count;

    public virtual string GetName() => name;

    /// <summary>From here on texts add to the table; it is ready after <see cref="EndLoadAppend"/>.</summary>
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

    /// <summary>Drops the rows. The indexes stay as they are until the next load.</summary>
    public virtual void Clear()
    {
        records.Clear();
        isLoaded = false;
    }

    public virtual IEnumerator<TDataRecord> GetEnumerator() => records.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>All rows are there: build indexes and whatever else follows from them.</summary>
    protected virtual void OnDataLoaded() { }

    /// <summary>A fault that shows only when the rows are there: it names the line as the reader's own faults do.</summary>
    protected RecordException Fault(TDataRecord record, string fault)
    {
        foreach (var (source, rows, lines) in loading)
            if (Array.IndexOf(rows, record) is >= 0 and var place)
                return new RecordException(source, lines[place], fault);
        return new RecordException(name, 0, fault);
    }

    /// <summary>Lets every row work out what follows from its cells. One that cannot is left out.</summary>
    protected void ForEachRow(Action<TDataRecord> derive) => records.RemoveAll(record =>
    {
        try
        {
            derive(record);
            return false;
        }
        catch (FormatException fault)
        {
            ReportLeftOut(Fault(record, fault.Message));
            return true;
        }
    });

    static void ReportLeftOut(RecordException fault) => Log.Error($"{fault.Message}. The row is left out");

    /// <summary>Takes the first row of a kind out of the table, such as the one that says how the table goes on.</summary>
    protected TDataRecord? TakeOut(Predicate<TDataRecord> match)
    {
        int place = records.FindIndex(match);
        if (place < 0)
            return null;
        var row = records[place];
        records.RemoveAt(place);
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
            // The table works with the first row of that name; whoever wrote the second wants to know.
            if (isUnique)
                Log.Error(Fault(record, $"{fieldName}: {key} occurs twice").Message);
            if (index.Entries[key] is List<TDataRecord> all)
                all.Add(record);
            else
                index.Entries[key] = new List<TDataRecord> { (TDataRecord)index.Entries[key], record };
        }
    }

    public bool IsFieldIndexed(string fieldName) => indices?.ContainsKey(fieldName) == true;

    /// <summary>The first row with that key; null when there is none.</summary>
    public TDataRecord? FindRecordByIndex<TIndex>(string? indexName, TIndex value) where TIndex : notnull
    {
        if (!TryGetIndex(indexName, out object? found))
            throw Missing("Index not found 1", ": ", indexName);
        if (found is not IndexField<TIndex> index)
            throw new InvalidOperationException("Index type and search key mismatch");
        object? entry = index.Entries.GetValueOrDefault(value);
        return entry as TDataRecord ?? (entry as List<TDataRecord>)?[0];
    }

    static InvalidOperationException Missing(string what, string separator, string? indexName) =>
        new(string.IsNullOrEmpty(indexName) ? $"{what}." : what + separator + indexName);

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
        int before = records.Count;
        if (RecordReader<TDataRecord>.FindStrangeColumn(content, source) is { } strange)
            Log.Error(strange.Message);
        var lines = new List<int>();
        foreach (var fault in RecordReader<TDataRecord>.Read(content, source, records, lines))
            ReportLeftOut(fault);
        loading.Add((source, [.. records[before..]], lines));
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
