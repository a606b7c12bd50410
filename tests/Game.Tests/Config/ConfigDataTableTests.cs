using GFramework;
using Morvane.Engine;
using Xunit;

namespace Morvane.Game.Tests.Config;

public class ConfigDataTableTests : IsolatedTest
{
#pragma warning disable CS0649, CS8618 // filled by the reader
    public sealed class Thing
    {
        [Unique] public int id;
        public string kind;
    }
#pragma warning restore

    sealed class Things : GConfigDataTable<Thing>
    {
        protected override void OnDataLoaded()
        {
            RebuildIndexField<int>("id");
            RebuildIndexField<string>("kind");
        }
    }

    readonly Things things = new();

    [Fact]
    public void Rows_are_found_by_their_keys()
    {
        things.LoadFromString("id\tkind\n1\ta\n2\tb\n3\ta\n");
        Assert.Equal(1, things.FindRecordByIndex("kind", "a")!.id);
        Assert.Equal([1, 3], things.FindRecordsByIndex("kind", "a")!.Select(thing => thing.id));
        Assert.Same(things.records[1], Assert.Single(things.FindRecordsByIndex("id", 2)!));
        Assert.Null(things.FindRecordByIndex("id", 4));
        Assert.Null(things.FindRecordsByIndex("id", 4));
        Assert.Equal("Index type and search key mismatch",
            Assert.Throws<InvalidOperationException>(() => things.FindRecordByIndex("id", (byte)1)).Message);
        Assert.Equal("Field [name] not found",
            Assert.Throws<MissingFieldException>(() => things.RebuildIndexField<int>("name")).Message);
        AssertNoFaults(Log.Errors);
    }

    [Fact]
    public void A_table_without_rows_is_loaded_and_has_no_index()
    {
        things.LoadFromString("id\tkind\n");
        Assert.True(things.isLoaded && things.isEmpty);
        Assert.Equal("Index not found 1: id",
            Assert.Throws<InvalidOperationException>(() => things.FindRecordByIndex("id", 1)).Message);
        Assert.Equal("Index not found 2id",
            Assert.Throws<InvalidOperationException>(() => things.FindRecordsByIndex("id", 1)).Message);
    }

    [Fact]
    public void A_second_load_replaces_the_rows_unless_it_appends()
    {
        things.LoadFromString("id\tkind\n1\ta\n");
        things.LoadFromString("id\tkind\n2\tb\n");
        Assert.Equal([2], things.Select(thing => thing.id));
        things.BeginLoadAppend();
        things.LoadFromString("id\tkind\n3\tb\n");
        Assert.Throws<RecordException>(() => things.LoadFromString("id\tkind\nx\ty"));
        things.EndLoadAppend();
        Assert.Equal([2, 3], things.FindRecordsByIndex("kind", "b")!.Select(thing => thing.id));
    }

    [Fact]
    public void A_duplicate_key_is_logged_with_its_line_and_the_first_row_keeps_it()
    {
        things.LoadFromString("id\tkind\n1\ta\n2\ta\n1\tb\n1\tc");
        Assert.Equal(["Things:4: id: 1 occurs twice", "Things:5: id: 1 occurs twice"], Log.Errors);
        Assert.Equal("a", things.FindRecordByIndex("id", 1)!.kind);
    }

    /// <summary>Such tables can be read, but their values would be wrong.</summary>
    [Theory]
    [InlineData("id\tkind\tcolour\n1\ta\tred\n", "colour: there is no such column")]
    [InlineData("id\tcolour\tkind\n1\tred\ta\n", "kind: 'colour' is at the position of this column")]
    [InlineData("1\ta\n2\tb\n", "id: '1' is at the position of this column")]
    public void A_header_that_names_other_columns_is_reported(string text, string fault)
    {
        things.LoadFromString(text);
        Assert.Equal([$"Things:1: {fault}"], Log.Errors);
        Assert.Single(things);
    }

    [Fact]
    public void Loading_an_empty_text_throws()
    {
        Assert.Equal("Things:1: Content is null or empty", Assert.Throws<RecordException>(() => things.LoadFromAsset("")).Message);
        Assert.Equal("Content is null or empty", Assert.Throws<ArgumentException>(() => things.LoadFromString("")).Message);
        Assert.Equal("Asset data is invalid", Assert.Throws<ArgumentNullException>(() => things.LoadFromAsset(null)).Message);
        Assert.Equal("Asset path is null or empty",
            Assert.Throws<ArgumentException>(() => things.LoadFromAssetPath(null)).Message);
    }
}
