using Morvane.Engine;
using QProject;

namespace Morvane.Monkey;

/// <summary>
/// Starts the game, runs the steps of a plan as soon as the map is free, and then waits until nothing more happens.
/// </summary>
sealed class GameSession : Component
{
    /// <summary>Frames without any activity after which the run ends.</summary>
    const int MaxIdleFrames = 150;

    /// <summary>Frames after which the run counts as stuck.</summary>
    const int MaxFrames = 40_000;

    const string NewRank = "3UnlockItemUI(Clone)/Go/All/Continue";

    [Runtime] public Queue<Func<bool>> steps = new();

    /// <summary>Called every frame with the number of frames since the plan started.</summary>
    [Runtime] public Action<int>? OnEachFrame;

    /// <summary>The player's belongings at the end; null if the game ended before.</summary>
    [Runtime] public PlayerSnapshot? FinalPlayer { get; private set; }

    /// <summary>Frames since the plan started.</summary>
    [Runtime] public int Frames { get; private set; }

    bool hasStarted, hasOpenedQuests;
    int idleFrames;

    /// <summary>Plays on a profile until the plan is done and nothing more happens.</summary>
    public static GameSession Run(string profile, int seed, string? events, Queue<Func<bool>> steps,
        Action<int>? onEachFrame = null, Action? onEachWrite = null)
    {
        GameSession session = null!;
        new HeadlessHost(new HostOptions { FrameSeconds = 1 / 30f, Seed = seed, Profile = profile }).Run(() =>
        {
            GameStart.Open(new GameOptions { Events = events });
            session = new SceneObject("GameSession") { KeepAcrossScenes = true }.AddComponent<GameSession>();
            (session.steps, session.OnEachFrame, Preferences.Written) = (steps, onEachFrame, onEachWrite);
        });
        return session;
    }

    protected internal override void OnFrame()
    {
        if (SceneObject.FindFirst<QSystem>() is not { } game)
            return;
        game.isShowFirstPlay = false;
        PopupController.Instance?.Enabled = false;
        Tables.configLuckyMissionGift.records.Clear();      // random gifts would differ between two games
        if (game.playing_video)
            SceneObject.FindFirst<IntroSequence>()?.End();
        if (game.gameNextState == game.gameCurState && game.gameCurState == GameState.GAME_STATE_CHECK_SAVEGAME)
            game.EnterMap();
        game.isMaxRank |= game.gameCurState > GameState.GAME_STATE_MAP;      // quests do not count in battles, because two games fight differently
        if (hasStarted)
        {
            Frames++;
            OnEachFrame?.Invoke(Frames);
        }
        if (Frames == MaxFrames)
        {
            Console.WriteLine($"stuck: {StuckBattleMonitor.Describe(game)}");
            Host.Current!.Quit();
        }
        SkipScreens(game);
        if (game.gameCurState != GameState.GAME_STATE_MAP || game.gameNextState != game.gameCurState || !LoadingManager.instance.IsFinished()
            || Clock.Frame <= ControlMap2D.countFrameClick)
            return;
        hasStarted = true;
        if (steps.TryPeek(out var step))
        {
            if (step())
                steps.Dequeue();
        }
        else
            WaitUntilIdle();
    }

    /// <summary>Clicks through everything between a battle and the map.</summary>
    static void SkipScreens(QSystem game)
    {
        var loading = LoadingManager.instance;
        loading.isReviewZombies = false;
        if (loading.touchToPlay.OrNull() is { ActiveInHierarchy: true })
            loading.OnTouchToPlay();
        if (game.gameCurState != GameState.GAME_STATE_ACTION_PHRASE)
            return;
        if (CutSceneManager.isPlayingCutScene)
            CutSceneManager.instance.CutSceneDone();
        if (game.isGameEnded)
            Screens.uiResultControl.OrNull()?.controlResult.OrNull()?.Close();
    }

    void WaitUntilIdle()
    {
        if (QMessageBox.instance.isMessageBoxShowing)
            QMessageBox.instance.Hide();
        if (SceneObject.Find(NewRank) is { } newRank)
            PointerEvents.Click(newRank);
        if (SceneObject.FindFirst<OpenBoxScreen>() is { goContent.ActiveInHierarchy: true } crate)
        {
            if (crate.btnClaim.GetComponent<Button>() is { Enabled: true })
                crate.OnBtnClaim();
            idleFrames = 0;
            return;
        }
        if (!hasOpenedQuests)
        {
            hasOpenedQuests = true;
            Screens.guiQuest.ShowQuest();
        }
        idleFrames = Screens.guiQuest.RunningEffect ? 0 : idleFrames + 1;
        if (idleFrames < MaxIdleFrames)
            return;
        FinalPlayer = new PlayerSnapshot(Game);
        Host.Current!.Quit();
    }
}
