using System.Reflection;
using BenchmarkDotNet.Attributes;
using GFramework;
using Morvane.Engine;
using QProject;
using Sylvan.Data.Csv;

namespace Morvane.Benchmarks;

/// <summary>
/// Measures loading all tables of the game, compared with a CSV library that only reads the cells of the same files.
/// </summary>
[MemoryDiagnoser]
public class TableBenchmarks
{
    sealed record Table(string File, int HeaderLines, Type[] Columns, Func<string, int> Read);

    static readonly PropertyInfo[] properties =
        [.. typeof(ConfigManager).GetProperties().Where(property => property.DeclaringType == typeof(ConfigManager))];

    List<Table> tables = [];

    [GlobalSetup]
    public void FindFiles()
    {
        var records = typeof(ConfigManager).Assembly.GetTypes().Where(type => !type.IsAbstract && !type.ContainsGenericParameters)
            .Select(RecordOf).OfType<Type>().Distinct()
            .Select(record => (Func<string, Table?>)Delegate.CreateDelegate(typeof(Func<string, Table?>), typeof(TableBenchmarks)
                .GetMethod(nameof(TableOf), BindingFlags.Static | BindingFlags.NonPublic)!.MakeGenericMethod(record)))
            .ToList();
        tables =
        [
            .. new[] { "Config", "DataEvents" }
                .Select(folder => Path.Combine(Resources.Folder, folder))
                .SelectMany(folder => Directory.EnumerateFiles(folder, "*.tsv", SearchOption.AllDirectories))
                .Select(file => records.Select(tableOf => tableOf(file)).First(table => table != null)!),
        ];
    }

    /// <summary>
    /// A run of the game that accesses every table once: finds and reads the files, fills the rows and builds the indexes.
    /// </summary>
    [Benchmark]
    public void Game() => new HeadlessHost(new HostOptions { Frames = 1 }).Run(() =>
    {
        new SceneObject("System").AddComponent<QSystem>();
        foreach (var property in properties)
            property.GetValue(ConfigManager.instance);
    });

    [Benchmark]
    public int Records() => tables.Sum(table => table.Read(table.File));

    [Benchmark(Baseline = true)]
    public int Library() => tables.Sum(ReadCells);

    static int ReadCells(Table table)
    {
        var options = new CsvDataReaderOptions { Delimiter = '\t', CsvStyle = CsvStyle.Lax };
        using var reader = CsvDataReader.Create(table.File, options);
        for (int i = 1; i < table.HeaderLines; i++)
            reader.Read();
        int rows = 0;
        for (; reader.Read(); rows++)
            for (int i = 0; i < table.Columns.Length; i++)
                if (table.Columns[i] == typeof(string))
                    reader.GetString(i);
                else if (!reader.IsDBNull(i))
                    if (table.Columns[i] == typeof(float))
                        reader.GetFloat(i);
                    else if (table.Columns[i] == typeof(bool))
                        reader.GetBoolean(i);
                    else if (!table.Columns[i].IsEnum)
                        reader.GetInt64(i);
        return rows;
    }

    static Table? TableOf<TRecord>(string file) where TRecord : class, new()
    {
        string[] columns = [.. RecordReader<TRecord>.ColumnNames];
        return File.ReadLines(file).First() == string.Join('\t', columns)
            ? new Table(file, typeof(TRecord).GetCustomAttribute<RecordLayoutAttribute>()?.HeaderLines ?? 1,
                [.. columns.Select(column => typeof(TRecord).GetField(column)!.FieldType)], Read<TRecord>)
            : null;
    }

    static int Read<TRecord>(string file) where TRecord : class, new()
    {
        var rows = new List<TRecord>();
        RecordReader<TRecord>.Read(Resources.ReadText(file), file, rows);
        return rows.Count;
    }

    static Type? RecordOf(Type type)
    {
        for (var table = type; table != null; table = table.BaseType)
            if (table.IsGenericType && table.GetGenericTypeDefinition() == typeof(GConfigDataTable<>))
                return table.GenericTypeArguments[0];
        return null;
    }
}
