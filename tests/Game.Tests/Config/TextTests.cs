using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Config;

public class TextTests : Fresh
{
    readonly QSystem system;

    public TextTests() => system = new SceneObject("System").AddComponent<QSystem>();

    static ConfigManager Tables => ConfigManager.instance;

    [Fact]
    public void A_text_comes_in_the_players_language()
    {
        var text = Tables.configResourceString.GetConfigByID(5178)!;
        foreach (var (language, expected) in new[]
        {
            (Country_Use_Lang.None, text.English), (Country_Use_Lang.CNS, text.SChinese), (Country_Use_Lang.CNT, text.TChinese),
            (Country_Use_Lang.BRA_POR, text.Portuguese), (Country_Use_Lang.ID, text.Indonesia),
        })
        {
            system.langUseByCountry = language;
            Assert.Equal(expected, QUtil.GetString(5178));
        }
        Assert.Equal(text.English, QUtil.GetLogString(5178));
        Assert.Equal("E:-1", QUtil.GetString(-1));
        // Events bring texts of their own.
        Assert.Null(Tables.configResourceString.GetConfigByID(100006));
        Assert.False(QUtil.GetString(100006).StartsWith("E:"));
    }

    [Fact]
    public void Words_on_the_screens_are_translated_once_the_game_has_begun()
    {
        system.langUseByCountry = Country_Use_Lang.DE;
        string german = Tables.configLocalizeStatic.GetConfigByTextE("loading")!.German;
        Assert.Equal("Loading", QUtil.GetString("Loading"));
        Assert.Equal(german, QUtil.GetString("Loading", forceLang: true));
        system.isClickPlay = true;
        Assert.Equal(german, QUtil.GetString("LOADING"));
        Assert.Equal("no such words", QUtil.GetString("no such words"));
        Assert.Contains(Tables.configLocalizeStatic, text => text.English.Contains('\n'));
        Assert.DoesNotContain(Tables.configLocalizeStatic, text => text.English.Contains(@"\n"));
    }

    [Fact]
    public void Gaps_are_the_same_in_every_language() => Assert.All(
        from text in Tables.configResourceString.Concat(Tables.configLocalizeStatic).Concat(Tables.configResourceString_CDN)
        from language in Enum.GetValues<Country_Use_Lang>()
        from gap in new[] { "{0}", "{1}", "{2}", "{3}" }
        select (text, language, gap),
        one => Assert.Equal(one.text.English.Contains(one.gap), one.text.In(one.language).Contains(one.gap)));
}
