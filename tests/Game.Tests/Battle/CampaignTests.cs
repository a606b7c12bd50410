using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Battle;

/// <summary>The automatic player goes from battle to battle, and uses the same buttons as a player.</summary>
public class CampaignTests : PlayedGame
{
    /// <summary>
    /// Maximum increase in the number of objects: sounds and effects stay loaded after their first use, and the
    /// zombies of the last battle until the next one starts.
    /// </summary>
    const int Kept = 120;

    [Fact]
    public void Ten_battles_in_a_row_leak_no_objects()
    {
        var objects = new List<int>();
        var ended = new List<bool>();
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
                objects.Add(SceneObject.FindAll<Transform>(true).Count);
                if (objects.Count == 10)
                    Host.Current!.Quit();
            }
            else if (!wasFighting && game.gameCurState == GameState.GAME_STATE_ACTION_PHRASE && game.isGameEnded)
            {
                ended.Add(game.IsWin);
            }
            wasFighting = game.gameCurState == GameState.GAME_STATE_ACTION_PHRASE && game.isGameEnded
                || (wasFighting && !IsMapReady);
        });
        Assert.Equal(10, objects.Count);
        Assert.InRange(ended.Count(won => won), 5, 10);      // the player does not buy better guns
        Assert.InRange(objects[^1], 0, objects[2] + Kept);
    }
}
