using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Core;

/// <summary>Tests the states of the game from the start menu to the map, into every battle and back.</summary>
public class GameStateTests : PlayTest
{
    [Fact]
    public void Play_and_accept_lead_through_the_phases_to_the_map()
    {
        Play(900, frame =>
        {
            if (frame % 10 != 0)
                return;
            if (!QMessageBox.instance.isMessageBoxShowing)
                Click("StartMenu/Menu/Play");
            else
                Click("Consent/Accept");
        });
        Assert.Equal(
        [
            GameState.GAME_STATE_SPLASH, GameState.GAME_STATE_CHECK_REQUIREMENT, GameState.GAME_STATE_CHECK_SAVEGAME,
            GameState.GAME_STATE_LOADING_MAP, GameState.GAME_STATE_MAP,
        ], VisitedStates);
        AssertNoFaults(Log.Errors);
    }

    [Fact]
    public void Every_battle_scene_can_be_entered_and_left()
    {
        var remaining = new Queue<SceneID>(Enum.GetValues<SceneID>().Where(scene => scene is > SceneID.Splash and < SceneID.End));
        int battles = remaining.Count;
        var entered = new List<SceneID>();
        Play(battles * 300 + 600, frame =>
        {
            var game = QSystem.instance;
            var loading = LoadingManager.instance;
            if (game.gameCurState == GameState.GAME_STATE_CHECK_SAVEGAME)
            {
                Preferences.SetInt("GDPRCounter", 0);
                game.SuperMenuPlay();
            }
            else if (!loading.IsFinished())
            {
                SkipBattlePrompts();
            }
            else if (game.gameCurState == GameState.GAME_STATE_MAP && remaining.TryDequeue(out var next))
            {
                loading.LoadToScene(next);
            }
            else if (game.gameCurState == GameState.GAME_STATE_ACTION_PHRASE && game.isGameStarted)
            {
                entered.Add(game.curSceneID);
                game.SwitchState(GameState.GAME_STATE_LOADING_MAP);
            }
        });
        Assert.Equal(battles, entered.Distinct().Count());
        Assert.Equal(GameState.GAME_STATE_MAP, VisitedStates[^1]);
        AssertNoFaults(Log.Errors);
    }

    /// <summary>The start scene is no battle scene, and a missing file cannot be loaded.</summary>
    [Theory]
    [InlineData(SceneID.Splash, "")]
    [InlineData(SceneID.RailRoad, "Nowhere")]
    public void A_scene_that_cannot_be_loaded_shows_a_message_and_returns_to_the_map(SceneID scene, string file)
    {
        bool hasTried = false;
        Play(1200, frame =>
        {
            var game = QSystem.instance;
            if (game.gameCurState == GameState.GAME_STATE_CHECK_SAVEGAME)
            {
                Preferences.SetInt("GDPRCounter", 0);
                game.SuperMenuPlay();
            }
            else if (game.gameCurState == GameState.GAME_STATE_MAP && !hasTried && LoadingManager.instance.IsFinished())
            {
                hasTried = true;
                Record.inventoryBoostItem[(int)BoostItems.NeverReload] = 1;
                game.ActivateOwnedBoosts();             // the sniper mode does this
                LoadingManager.instance.LoadToScene(scene, file);
            }
            else if (QMessageBox.instance.isMessageBoxShowing)
            {
                QMessageBox.instance.OnBtnOK();
            }
        });
        Assert.Equal([GameState.GAME_STATE_MAP, GameState.GAME_STATE_LOADING_MAP, GameState.GAME_STATE_MAP], VisitedStates[^3..]);
        Assert.Contains(Log.Errors, error => error.Contains($"{scene}"));
    }

    [Theory]
    [InlineData("sniper", 1)]
    [InlineData("trial", 5)]
    public void A_battle_opened_by_arguments_does_not_change_the_progress(string mode, int mission)
    {
        MissionType? wonMode = null;
        Play(9000, _ =>
        {
            if (Game.gameCurState == GameState.GAME_STATE_CHECK_SAVEGAME)
                (Record.CurMissionSniper, Record.MissionTrialId, Record.GunTrialSkin, Record.DateTriggerMission) = (9, 8, 2, Clock.LocalNow.Ticks);
            else if (Game is { gameCurState: GameState.GAME_STATE_ACTION_PHRASE, isGameStarted: true, isGameEnded: false })
            {
                wonMode ??= Game.missiontype;
                Game.IsWin = true;
                Gameplay.instance.Win();
            }
        }, options: new GameOptions { Auto = true, Mode = mode, Mission = mission });
        Assert.Equal(mode, $"{wonMode}", ignoreCase: true);
        Assert.Equal((9, 8, 2), (Record.CurMissionSniper, Record.MissionTrialId, Record.GunTrialSkin));
    }

    [Fact]
    public void A_map_that_cannot_be_loaded_shows_a_message_and_ends_the_game()
    {
        string message = "";
        int lastFrame = 0;
        Play(1200, frame =>
        {
            lastFrame = frame;
            if (QMessageBox.instance.isMessageBoxShowing)
            {
                message = QMessageBox.instance.Caption;
                QMessageBox.instance.OnBtnOK();
            }
            else if (message == "" && QSystem.instance.gameCurState == GameState.GAME_STATE_CHECK_SAVEGAME)
            {
                LoadingManager.instance.loadScene = SceneID.Map;
                LoadingManager.instance.FailToLoad("a file is missing");
            }
        });
        Assert.Contains("missing or damaged", message);
        Assert.InRange(lastFrame, 1, 1100);
    }

    [Fact]
    public void A_chosen_language_shows_at_once_and_after_a_restart()
    {
        string profile = Directory.CreateTempSubdirectory("morvane").FullName;
        var labels = new List<string>();
        static string GetPlayLabel() => Language.TextLookup!(SceneObject.Find("StartMenu/Menu/Play")!.GetComponent<TagButton>()!.TextId)!;
        Play(400, frame =>
        {
            if (frame == 300)
                Click("StartMenu/Menu/Language");
            else if (frame == 320)
                Click("Languages/Box/DE");
            else if (frame == 340)
                Click("Languages/Box/Close");
            else if (frame is 299 or 360)
                labels.Add(GetPlayLabel());
        }, profile);
        Play(300, frame =>
        {
            if (frame == 299)
                labels.Add(GetPlayLabel());
        }, profile);
        Directory.Delete(profile, true);
        Assert.Equal(["Play", "Spielen", "Spielen"], labels);
    }
}
