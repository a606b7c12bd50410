using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Core;

/// <summary>Wrong arguments must cause an error message instead of an empty window.</summary>
public class GameStartTests : PlayTest
{
    public static TheoryData<GameOptions> InvalidOptions =>
    [
        new() { Template = "content/Prefab/UI/Samples/Shop.yaml" }, new() { Mode = "chess" }, new() { Screen = "Cellar" }, new() { Scene = "Moon" },
        new() { Mode = "challenge", Mission = 99 },
    ];

    [Theory]
    [MemberData(nameof(InvalidOptions))]
    public void Invalid_arguments_end_the_game_with_an_error(GameOptions options)
    {
        string profile = Directory.CreateTempSubdirectory("morvane").FullName;
        Assert.Throws<HostException>(() => Play(1000, static _ => { }, profile, options));
        Directory.Delete(profile, true);
    }

    /// <summary>New players already have the recommended gun of this mission in their second slot.</summary>
    [Fact]
    public void A_battle_opened_by_arguments_never_equips_the_same_gun_twice()
    {
        int[] guns = [];
        Play(1000, _ =>
        {
            if (Game.gameCurState != GameState.GAME_STATE_LOADING_SENCE)
                return;
            guns = [.. Record.equipedItems.Values];
            Host.Current!.Quit();
        }, options: new GameOptions { Mission = 6 });
        Assert.Equal(2, guns.Distinct().Count());
    }
}
