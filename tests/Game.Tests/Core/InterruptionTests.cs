using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Core;

/// <summary>
/// The player switches windows, presses the back key or closes the window at any
/// moment between the start and the first battle.
/// </summary>
public class InterruptionTests : PlayedGame
{
    const int Road = 900, StepEvery = 30;

    [Fact]
    public void Repeated_focus_changes_do_not_keep_the_game_from_reaching_the_battle()
    {
        bool isAway = false;
        Walk(frame =>
        {
            if (frame % 11 != 0)
                return;
            isAway = !isAway;
            GameLoop.NotifyFocus(!isAway);
            GameLoop.NotifyPause(isAway);
        });
        GameState[] road = [GameState.GAME_STATE_LOADING_MAP, GameState.GAME_STATE_MAP, GameState.GAME_STATE_LOADING_SENCE, GameState.GAME_STATE_ACTION_PHRASE];
        Assert.Equal(road, PhasesSeen.SkipWhile(phase => phase != road[0]).Take(road.Length));
        Sound(Log.Errors);
    }

    [Fact]
    public void A_battle_loaded_in_the_background_waits_for_the_player()
    {
        const int Wait = 60;
        bool isAway = false;
        var scales = new List<float>();
        Walk(_ =>
        {
            var game = QSystem.instance;
            if (game.isGameStarted)
                scales.Add(Clock.Scale);
            if (scales.Count != Wait && (isAway || game.gameCurState != GameState.GAME_STATE_LOADING_SENCE || scales.Count > 0))
                return;
            isAway = !isAway;
            GameLoop.NotifyFocus(!isAway);
            GameLoop.NotifyPause(isAway);
        });
        Assert.All(scales.Take(Wait), scale => Assert.Equal(0, scale));
        Assert.Equal(1, scales[Wait]);
    }

    [Fact]
    public void The_back_key_asks_before_quitting_and_is_harmless_elsewhere()
    {
        var asked = new HashSet<GameState>();
        Walk(frame =>
        {
            if (QMessageBox.instance.isMessageBoxShowing)
            {
                asked.Add(QSystem.instance.gameCurState);
                QMessageBox.instance.OnBtnNo();
            }
            else if (frame % StepEvery is 10 or 12)
            {
                Input.ReportKey(Key.Escape, frame % StepEvery == 10);
            }
        });
        Assert.Superset(new HashSet<GameState> { GameState.GAME_STATE_CHECK_SAVEGAME, GameState.GAME_STATE_MAP }, asked);
        Assert.DoesNotContain(GameState.GAME_STATE_LOADING_MAP, asked);
        Assert.DoesNotContain(GameState.GAME_STATE_LOADING_SENCE, asked);
        Assert.Contains(GameState.GAME_STATE_ACTION_PHRASE, PhasesSeen);
        Sound(Log.Errors);
    }

    [Fact]
    public void Closing_the_window_at_any_moment_loses_no_progress()
    {
        const int Found = 77, Owned = DataPlayerDefault.Default_GameMoney + Found;
        string profile = Directory.CreateTempSubdirectory("morvane").FullName;
        Walk(_ => { }, profile, Road, () => QSystem.instance.AddGameMoney(Found, 0));
        for (int closedAt = 5; closedAt < Road; closedAt += 60)
        {
            int cash = Owned;
            Walk(_ => cash = QSystem.instance.userData.gameMoney, profile, closedAt);
            Assert.Equal(Owned, cash);
            Sound(Log.Errors);
        }
        Directory.Delete(profile, true);
    }

    /// <summary>Clicks through play, consent, map and first battle, with one step every half second.</summary>
    static void Walk(Action<int> eachFrame, string? profile = null, int frames = Road, Action? onMap = null)
    {
        int stepsOnMap = 0;
        Play(frames, frame =>
        {
            eachFrame(frame);
            if (frame % StepEvery != 0)
                return;
            var game = QSystem.instance;
            if (game.gameCurState == GameState.GAME_STATE_CHECK_SAVEGAME && !QMessageBox.instance.isMessageBoxShowing)
            {
                Preferences.SetInt("GDPRCounter", 0);
                game.SuperMenuPlay();
            }
            else if (game.gameCurState == GameState.GAME_STATE_MAP && LoadingManager.instance.IsFinished())
            {
                if (++stepsOnMap != 2)
                    return;
                onMap?.Invoke();
                game.SwitchState(GameState.GAME_STATE_LOADING_SENCE);
            }
            else if (!LoadingManager.instance.IsFinished())
            {
                BeginBattle();
            }
        }, profile);
    }
}
