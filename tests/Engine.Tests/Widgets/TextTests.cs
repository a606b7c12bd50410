using System.Numerics;
using Xunit;

namespace Morvane.Engine.Tests.Widgets;

public class TextTests : WidgetTest
{
    Label AddLabel(string text, float width = 0, float height = 0)
    {
        var label = new SceneObject("Label", Root).AddComponent<Label>();
        label.Size = new Vector2(width, height);
        label.Text = text;
        return label;
    }

    [Fact]
    public void An_auto_sized_label_updates_its_size_immediately_and_ignores_markup()
    {
        var label = AddLabel("420");
        float short_ = label.Width;
        Assert.Equal(MathF.Round(short_), short_);
        label.Text = "420,000";
        Assert.InRange(label.Width, short_ * 1.8f, short_ * 2.5f);
        float plain = label.Width;
        label.Text = "[FF0000]420[-],[00B500]000[-]";
        Assert.Equal(plain, label.Width);
        Assert.Equal(7, label.CharacterCount);
        label.Text = "[no mark]";
        Assert.Equal(9, label.CharacterCount);
    }

    [Fact]
    public void A_label_with_a_fixed_width_wraps_and_with_a_fixed_height_shrinks_its_text()
    {
        const string text = "Do you want to unlock the sniper rifle? You can use it in every mission at once.";
        var free = AddLabel(text, width: 200);
        Assert.Equal(200, free.Width);
        Assert.InRange(free.Height, 50, 100);
        Assert.Equal(15, free.EffectiveFontSize, 0.01f);
        Assert.InRange(AddLabel(text, 200, 45).EffectiveFontSize, 10.5f, 14);
        Assert.InRange(AddLabel("Scharfschützengewehr", 100, 20).EffectiveFontSize, 10.5f, 14);
    }

    [Theory]
    [InlineData("", 0, 0), InlineData("Help", 4, 0), InlineData("Help, ", 6, 0),
        InlineData("Help\n", 5, 1), InlineData("Help\nme", 7, 1), InlineData("Help\nme", 4, 0)]
    public void The_caret_is_in_the_line_of_its_character(string text, int characterCount, int line)
    {
        var label = AddLabel(text, 200, 100);
        label.Pivot = Pivot.TopLeft;
        var position = label.GetPositionAfter(characterCount);
        Assert.Equal(line, (int)(position.Y / label.EffectiveFontSize / 1.36f));
        Assert.Equal(text.EndsWith('\n') || characterCount == 0, position.X == 0);
    }

    static string[] BreakIntoLines(string text, float width)
    {
        var lines = new List<TextLine>();
        var shaped = ShapedText.Of(text, Face.Body, caps: false);
        shaped.BreakIntoLines(width, 0, lines);
        return [.. lines.Select(line =>
            text[shaped[line.First].CharacterIndex..(line.End < shaped.Count ? shaped[line.End].CharacterIndex : text.Length)].Trim())];
    }

    [Theory]
    [InlineData("解除した武器は、すぐにすべてのミッションで使えます。", "、。ッっョ")]
    [InlineData("คุณต้องการปลดล็อกปืนไรเฟิลซุ่มยิงหรือไม่", "ะาำ่้็")]
    public void Scripts_without_spaces_break_at_allowed_positions(string text, string neverFirst)
    {
        for (float width = 4; width < 12; width += 0.5f)
        {
            var lines = BreakIntoLines(text, width);
            Assert.True(lines.Length > 1);
            Assert.Equal(text, string.Concat(lines));
            Assert.All(lines, line => Assert.DoesNotContain(line[0], neverFirst));
        }
    }

    [Fact]
    public void Thai_breaks_between_words()
    {
        string[] words = ["คุณ", "ต้องการ", "ปลด", "ล็อก", "ปืน", "ไรเฟิล", "ซุ่ม", "ยิง", "หรือ", "ไม่"];
        var canStartLine = new bool[string.Concat(words).Length];
        LineBreaks.MarkLineStarts(string.Concat(words), canStartLine);
        int index = 0;
        foreach (string word in words)
        {
            Assert.Equal(index > 0, canStartLine[index]);
            Assert.DoesNotContain(true, canStartLine[(index + 1)..(index + word.Length)]);
            index += word.Length;
        }
    }

    [Theory]
    [InlineData("お悔やみ申し上げます。動画を見て、これをお持ちください。", 12, "お悔やみ申し上げます。|動画を見て、これを|お持ちください。")]
    [InlineData("今、君の戸口に何体か来ている。奴らは遅い。君はそこまで遅くなるな。", 24, "今、君の戸口に何体か来ている。奴らは遅い。君は|そこまで遅くなるな。")]
    [InlineData("近ごろは起き上がって文句を言う。", 14, "近ごろは起き上がって|文句を言う。")]
    [InlineData("プライバシーポリシーを読む", 6, "プライバシー|ポリシーを|読む")]
    public void Japanese_breaks_between_phrases_and_within_one_only_when_it_is_too_long(string text, float width, string lines) =>
        Assert.Equal(lines.Split('|'), BreakIntoLines(text, width));

    [Theory]
    [InlineData("Tuer des zombies\u00A0(1/5)", 9, "Tuer des|zombies\u00A0(1/5)")]
    [InlineData("殭屍\u00A0(1/5)", 4, "殭|屍\u00A0(1/5)")]
    public void Lines_do_not_break_at_no_break_spaces(string text, float width, string lines) =>
        Assert.Equal(lines.Split('|'), BreakIntoLines(text, width));

    [Fact]
    public void Japanese_splits_a_phrase_before_it_shrinks()
    {
        const string text = "アーマーには傷ひとつありません。";
        Assert.Equal(15, AddLabel(text, 140, 45).EffectiveFontSize, 0.01f);
    }

    [Fact]
    public void A_label_with_an_id_follows_the_language()
    {
        Language.TextLookup = id => Language.Code == "de" ? "Waffenladen" : "Shop";
        var label = AddLabel("");
        label.TextId = 7011;
        float english = label.Width;
        Language.Code = "de";
        Assert.Equal("Waffenladen", label.Text);
        Assert.True(label.Width > english * 1.5f);
    }

    [Fact]
    public void Setting_a_text_replaces_the_text_id_and_copies_keep_either()
    {
        Language.TextLookup = static id => "Claim";
        var button = new SceneObject("Button", Root).AddComponent<TagButton>();
        var tag = new SceneObject("Tag", Root).AddComponent<Tag>();
        (string, string) Copied() => (button.SceneObject.Copy(Root).GetComponent<TagButton>()!.Text, tag.SceneObject.Copy(Root).GetComponent<Tag>()!.Text);

        (button.TextId, tag.TextId) = (7, 7);
        Assert.Equal(("Claim", "Claim"), Copied());
        (button.Text, tag.Text) = ("Claimed", "Crate");
        Assert.Equal(("Claimed", "Crate"), Copied());
    }

    [Theory]
    [InlineData("i ß ı", "en", "I SS I")]
    [InlineData("i ı", "tr", "İ I")]
    public void Capitals_follow_the_language(string text, string language, string capitals)
    {
        Language.Code = language;
        var (characters, numbers, colours) = (new List<char>(), new List<byte>(), new List<Color>());
        Markup.Read(text, caps: true, plain: false, characters, numbers, colours);
        Assert.Equal(capitals, new string([.. characters]));
    }
}
