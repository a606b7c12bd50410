using System.Globalization;
using GFramework;
using Xunit;

namespace Morvane.Game.Tests.Config;

public class RecordTextTests
{
    enum Sight { Four, Five }

#pragma warning disable CS0649, CS8618 // filled by the reader
    sealed class Row
    {
        public int whole;
        [Blank(-1)] public short small;
        [Blank(7)] public byte tiny;
        [NoColumn] public int made = 3;
        public string text;
        public float real;
        [Blank(false)] public bool on;
        [Blank(0)] public long big;
        public Sight sight;
        public string last;
    }

    sealed class Pair
    {
        public uint first;
        public int second;
    }

    [RecordLayout(HeaderLines = 2, HasComments = true)]
    sealed class CommentedRow
    {
        public string name;
        public float value;
    }
#pragma warning restore

    const string Header = "whole\tsmall\ttiny\ttext\treal\ton\tbig\tsight\tlast\n";

    static List<T> Read<T>(string text) where T : class, new()
    {
        var rows = new List<T>();
        RecordReader<T>.Read(text, "Some/Table", rows);
        return rows;
    }

    /// <summary>Returns the error of a text in which no line can be read.</summary>
    static string GetError<T>(string text) where T : class, new() =>
        Assert.Throws<RecordException>(() => Read<T>(text)).Message;

    [Fact]
    public void Each_field_is_read_from_its_column()
    {
        var row = Assert.Single(Read<Row>(Header + "12\t\t \t \"a\" \t-1.5\tTRUE\t-9,000,000,000\tfive\tend\tof line\t"));
        Assert.Equal((12, -1, 7, 3), (row.whole, row.small, row.tiny, row.made));
        Assert.Equal((" \"a\" ", -1.5f, true, -9_000_000_000, Sight.Five), (row.text, row.real, row.on, row.big, row.sight));
        Assert.Equal("end\tof line\t", row.last);
    }

    [Theory]
    [InlineData("1,000", 1000)]
    [InlineData("3.0", 3)]
    [InlineData(" - 5 ", -5)]
    [InlineData("+5", 5)]
    [InlineData("5-", -5)]
    [InlineData("-2147483648", int.MinValue)]
    [InlineData("2147483647\t", int.MaxValue)]
    public void Integers_may_have_various_formats(string cell, int expected) =>
        Assert.Equal(expected, Read<Pair>($"first\tsecond\n1\t{cell}").Single().second);

    [Theory]
    [InlineData("0.1")]
    [InlineData("-.75")]
    [InlineData("1,000.25")]
    [InlineData("12345678.9")]
    [InlineData("0.000123456789")]
    public void Floats_are_parsed_exactly_in_every_culture(string cell)
    {
        var previousCulture = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = new CultureInfo("de-DE");
        try
        {
            float expected = float.Parse(cell, CultureInfo.InvariantCulture);
            Assert.Equal(expected, Read<CommentedRow>($"\n\na\t{cell}\n").Single().value);
        }
        finally
        {
            CultureInfo.CurrentCulture = previousCulture;
        }
    }

    [Theory]
    [InlineData("1\t3.5", "Some/Table:2: second: '3.5' is no whole number from -2147483648 to 2147483647")]
    [InlineData("1\t\n-1\t2", "Some/Table:2: second: this cell must be filled")]
    [InlineData("-1\t2", "Some/Table:2: first: '-1' is no whole number from 0 to 4294967295")]
    [InlineData("1\t2147483648", "Some/Table:2: second: '2147483648' is no whole number from -2147483648 to 2147483647")]
    [InlineData("1\t1e3", "Some/Table:2: second: '1e3' is no whole number from -2147483648 to 2147483647")]
    [InlineData("1\t ", "Some/Table:2: second: this cell must be filled")]
    [InlineData("\n", "Some/Table:2: second: this cell is missing: the line only has 1 of 2 cells")]
    public void An_error_names_file_line_and_column(string rows, string error) =>
        Assert.Equal(error, GetError<Pair>("first\tsecond\n" + rows));

    [Fact]
    public void Invalid_lines_are_skipped_and_the_others_keep_their_line_numbers()
    {
        var rows = new List<Pair>();
        var lines = new List<int>();
        var errors = RecordReader<Pair>.Read("first\tsecond\n1\t2\n-1\t2\n\n3\t4\n5", "Some/Table", rows, lines);
        Assert.Equal([(1u, 2), (3u, 4)], rows.Select(row => (row.first, row.second)));
        Assert.Equal([2, 5], lines);
        Assert.Equal(["Some/Table:3: first", "Some/Table:4: second", "Some/Table:6: second"],
            errors.Select(error => string.Join(':', error.Message.Split(':')[..3])));
    }

    [Theory]
    [InlineData("1\t\t\t\t0\tyes\t\tFour\t", "Some/Table:2: on: 'yes' is neither True nor False")]
    [InlineData("1\t\t\t\t0\t0\t\tSix\t", "Some/Table:2: sight: 'Six' is none of Four, Five")]
    [InlineData("1\t\t\t\tNaN\t0\t\tFour\t", "Some/Table:2: real: 'NaN' is no number")]
    public void Errors_of_other_types_name_file_line_and_column(string row, string error) => Assert.Equal(error, GetError<Row>(Header + row));

    [Fact]
    public void A_missing_column_is_named() =>
        Assert.Equal("Some/Table:1: tiny: this column is missing",
            GetError<Row>(Header.Replace("tiny\t", "") + "12\t5\ttext\t-1.5\tTRUE\t9\tfive\tend"));

    [Fact]
    public void Headers_and_comments_are_skipped_and_any_line_break_is_accepted()
    {
        Assert.Empty(Read<CommentedRow>("name\tvalue"));
        var rows = Read<CommentedRow>("//\r\n\rone\t1\r\n   // two\t2\nthree\t3\n");
        Assert.Equal(["one", "three"], rows.Select(row => row.name));
    }
}
