using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Battle;

/// <summary>The automatic player goes from battle to battle, and uses the same buttons as a player.</summary>
public class CampaignTests : PlayTest
{
    /// <summary>
    /// Maximum increase in the number of objects: sounds and effects stay loaded after their first use, and the
    /// zombies of the last battle until the next one starts.
    /// </summary>
    const int MaxCachedObjects = 120;

    [Fact]
    public void Ten_battles_in_a_row_leak_no_objects()
    {
        var objectCounts = new List<int>();
        var results = new List<bool>();
        bool wasFighting = false;
        Play(100_000, _ =>
        {
            var game = QSystem.instance;
            game.autoPlay.isAutoPlayBattle = game.autoPlay.isAutoProcessMission = true;
            if (game.gameCurState == GameState.GAME_STATE_CHECK_SAVEGAME)
            {
                Preferences.SetInt("GDPRCounter", 0);
                game.EnterMap();
            }
            if (wasFighting && IsMapReady)
            {
                objectCounts.Add(SceneObject.FindAll<Transform>(true).Count);
                if (objectCounts.Count == 10)
                    Host.Current!.Quit();
            }
            else if (!wasFighting && game.gameCurState == GameState.GAME_STATE_ACTION_PHRASE && game.isGameEnded)
            {
                results.Add(game.IsWin);
            }
            wasFighting = game.gameCurState == GameState.GAME_STATE_ACTION_PHRASE && game.isGameEnded
                || (wasFighting && !IsMapReady);
        });
        Assert.Equal(10, objectCounts.Count);
        Assert.InRange(results.Count(won => won), 5, 10);      // the player does not buy better guns
        Assert.InRange(objectCounts[^1], 0, objectCounts[2] + MaxCachedObjects);
    }
}
