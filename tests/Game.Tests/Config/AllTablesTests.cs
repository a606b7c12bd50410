using System.Reflection;
using GFramework;
using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Config;

/// <summary>Tests every table that ships with the game.</summary>
public class AllTablesTests : IsolatedTest
{
    readonly ConfigManager tables;

    public AllTablesTests()
    {
        new SceneObject("System").AddComponent<QSystem>();
        tables = ConfigManager.instance;
    }

    [Fact]
    public void Each_table_loads_and_can_be_searched_by_each_index()
    {
        foreach (var property in typeof(ConfigManager).GetProperties(BindingFlags.Instance | BindingFlags.Public))
            foreach (object table in property.GetValue(tables) switch
            {
                IConfigDataTable single => [single],
                IConfigDataTable[] several => several,
                _ => Array.Empty<object>(),
            })
                Invoke(nameof(CheckIndexes), GetRecordType(table.GetType())!, property.Name, table);
        AssertNoFaults(Log.Errors);
    }

    [Fact]
    public void Each_header_names_the_columns_of_a_record()
    {
        var records = typeof(ConfigManager).Assembly.GetTypes().Select(GetRecordType).OfType<Type>().Distinct();
        var headers = records.Select(record => (string)Invoke(nameof(GetHeader), record)!).ToHashSet();
        Assert.All(
            new[] { "Config", "DataEvents" }.SelectMany(folder =>
                Directory.EnumerateFiles(Path.Combine(Resources.Folder, folder), "*.tsv", SearchOption.AllDirectories)),
            file => Assert.Contains(File.ReadLines(file).First(), headers));
    }

    static void CheckIndexes<TRecord>(string name, GConfigDataTable<TRecord> table) where TRecord : class, new()
    {
        Assert.True(table.isLoaded, $"{name} is not loaded: {string.Join('\n', Log.Errors)}");
        foreach (var field in typeof(TRecord).GetFields().Where(field => table.IsFieldIndexed(field.Name)))
            Invoke(nameof(CheckIndex), [typeof(TRecord), field.FieldType], table, field);
    }

    static void CheckIndex<TRecord, TIndex>(GConfigDataTable<TRecord> table, FieldInfo field)
        where TRecord : class, new() where TIndex : notnull
    {
        foreach (var record in table)
            Assert.Contains(record, table.FindRecordsByIndex(field.Name, (TIndex)field.GetValue(record)!)!);
    }

    static string GetHeader<TRecord>() where TRecord : class, new() => string.Join('\t', RecordReader<TRecord>.ColumnNames);

    /// <summary>Returns the record type of a table type, or null for any other type.</summary>
    static Type? GetRecordType(Type? type)
    {
        for (; type != null; type = type.BaseType)
            if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(GConfigDataTable<>))
                return type.GetGenericArguments()[0] is { IsGenericParameter: false } record ? record : null;
        return null;
    }

    static object? Invoke(string method, Type type, params object[] arguments) => Invoke(method, [type], arguments);

    static object? Invoke(string method, Type[] types, params object[] arguments) =>
        typeof(AllTablesTests).GetMethod(method, BindingFlags.Static | BindingFlags.NonPublic)!
            .MakeGenericMethod(types).Invoke(null, arguments);
}
