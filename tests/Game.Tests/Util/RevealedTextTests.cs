using System.Numerics;
using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Util;

public class RevealedTextTests : GameTest
{
    readonly Label label = new SceneObject("Text").AddComponent<Label>();

    [Theory]
    [InlineData("Brain", 5, new[] { "B?", "Br??", "Bra??", "Brai?", "Brain" })]
    [InlineData("Brain", 0, new[] { "B_", "Br_", "Bra_", "Brai_", "Brain" })]
    [InlineData("a[FF0000]b[-]", 0, new[] { "a_", "a[FF0000]_", "a[FF0000]b_", "a[FF0000]b[-]" })]
    [InlineData("a[FF0000]b[-].", 5, new[] { "a?", "a[FF0000]??", "a[FF0000]b???", "a[FF0000]b[-]?", "a[FF0000]b[-]." })]
    public void Letters_appear_one_by_one_followed_by_random_ones(string text, int randomLetters, string[] steps)
    {
        int completions = 0;
        var reveal = label.AddComponent<TweenTextMatrix>();
        (reveal.numTextEff, reveal.srtRand, reveal.OnComplete) = (randomLetters, "?", () => completions++);
        reveal.PlayEffText(text);
        Assert.Equal("", label.Text);
        foreach (string step in steps)
        {
            Assert.Equal(0, completions);
            GameLoop.Frame(0.0101f);
            Assert.Equal(step, label.Text);
        }
        reveal.CompleteEff();
        Assert.Equal(1, completions);
        reveal.PlayEffText(false);
        reveal.CompleteEff();
        Assert.Equal((text, 2), (label.Text, completions));
    }

    [Fact]
    public void Words_do_not_jump_to_the_next_line_while_they_appear()
    {
        const string text = "They are dead, you are not. Keep it that way.";
        var reveal = label.AddComponent<TweenTextMatrix>();
        (label.Size, reveal.numTextEff) = (new Vector2(140, 0), 0);
        reveal.PlayEffText(text);
        while (label.Text != text)
        {
            Assert.Equal(label.Text, label.GetWrappedText());
            GameLoop.Frame(0.0101f);
        }
        Assert.Equal(2, label.GetWrappedText().Count('\n'));
    }

    [Fact]
    public void The_text_appears_at_the_same_speed_on_slow_machines()
    {
        var reveal = label.AddComponent<TweenTextMatrix>();
        reveal.numTextEff = 0;
        reveal.PlayEffText("They are dead, you are not.");
        GameLoop.Frame(0.095f);
        Assert.Equal("They are _", label.Text);
    }
}
