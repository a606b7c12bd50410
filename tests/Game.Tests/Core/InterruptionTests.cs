using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Core;

/// <summary>
/// The player switches windows, presses the back key or closes the window at any
/// moment between the start and the first battle.
/// </summary>
public class InterruptionTests : PlayTest
{
    const int FramesToBattle = 900, FramesPerStep = 30;

    [Fact]
    public void Repeated_focus_changes_do_not_keep_the_game_from_reaching_the_battle()
    {
        bool isAway = false;
        PlayToBattle(frame =>
        {
            if (frame % 11 != 0)
                return;
            isAway = !isAway;
            GameLoop.NotifyFocus(!isAway);
            GameLoop.NotifyPause(isAway);
        });
        GameState[] expectedStates =
        [
            GameState.GAME_STATE_LOADING_MAP, GameState.GAME_STATE_MAP,
            GameState.GAME_STATE_LOADING_SENCE, GameState.GAME_STATE_ACTION_PHRASE
        ];
        Assert.Equal(expectedStates, VisitedStates.SkipWhile(phase => phase != expectedStates[0]).Take(expectedStates.Length));
        AssertNoFaults(Log.Errors);
    }

    [Fact]
    public void A_battle_loaded_in_the_background_waits_for_the_player()
    {
        const int PausedFrames = 60;
        bool isAway = false;
        var scales = new List<float>();
        PlayToBattle(_ =>
        {
            var game = QSystem.instance;
            if (game.isGameStarted)
                scales.Add(Clock.Scale);
            if (scales.Count != PausedFrames && (isAway || game.gameCurState != GameState.GAME_STATE_LOADING_SENCE || scales.Count > 0))
                return;
            isAway = !isAway;
            GameLoop.NotifyFocus(!isAway);
            GameLoop.NotifyPause(isAway);
        });
        Assert.All(scales.Take(PausedFrames), scale => Assert.Equal(0, scale));
        Assert.Equal(1, scales[PausedFrames]);
    }

    [Fact]
    public void The_back_key_asks_before_quitting_and_is_harmless_elsewhere()
    {
        var statesWithDialog = new HashSet<GameState>();
        PlayToBattle(frame =>
        {
            if (QMessageBox.instance.isMessageBoxShowing)
            {
                statesWithDialog.Add(QSystem.instance.gameCurState);
                QMessageBox.instance.OnBtnNo();
            }
            else if (frame % FramesPerStep is 10 or 12)
            {
                Input.ReportKey(Key.Escape, frame % FramesPerStep == 10);
            }
        });
        Assert.Superset(new HashSet<GameState> { GameState.GAME_STATE_CHECK_SAVEGAME, GameState.GAME_STATE_MAP }, statesWithDialog);
        Assert.DoesNotContain(GameState.GAME_STATE_LOADING_MAP, statesWithDialog);
        Assert.DoesNotContain(GameState.GAME_STATE_LOADING_SENCE, statesWithDialog);
        Assert.Contains(GameState.GAME_STATE_ACTION_PHRASE, VisitedStates);
        AssertNoFaults(Log.Errors);
    }

    [Fact]
    public void Closing_the_window_at_any_moment_loses_no_progress()
    {
        const int EarnedCash = 77, ExpectedCash = DataPlayerDefault.Default_GameMoney + EarnedCash;
        string profile = Directory.CreateTempSubdirectory("morvane").FullName;
        PlayToBattle(_ => { }, profile, FramesToBattle, () => QSystem.instance.AddGameMoney(EarnedCash, 0));
        for (int closeFrame = 5; closeFrame < FramesToBattle; closeFrame += 60)
        {
            int cash = ExpectedCash;
            PlayToBattle(_ => cash = QSystem.instance.userData.gameMoney, profile, closeFrame);
            Assert.Equal(ExpectedCash, cash);
            AssertNoFaults(Log.Errors);
        }
        Directory.Delete(profile, true);
    }

    /// <summary>Clicks through play, consent, map and first battle, with one step every half second.</summary>
    static void PlayToBattle(Action<int> onFrame, string? profile = null, int frames = FramesToBattle, Action? onMap = null)
    {
        int stepsOnMap = 0;
        Play(frames, frame =>
        {
            onFrame(frame);
            if (frame % FramesPerStep != 0)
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
                SkipBattlePrompts();
            }
        }, profile);
    }
}
