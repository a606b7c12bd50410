using Morvane.Engine;
using QProject;

namespace Morvane.Game.Tests;

/// <summary>Runs the game itself, without a window, and plays it by its own buttons.</summary>
public abstract class PlayTest
{
    // In this namespace "Game" is also a namespace, so the shortcuts of the game's own files are repeated here.
    protected static QSystem Game => QSystem.instance;

    protected static UserData Record => QSystem.instance.userData;

    protected static ConfigManager Tables => ConfigManager.instance;

    protected static GuiManager Screens => GuiManager.instance;

    /// <summary>Runs the test's steps in every frame, and records the game's states.</summary>
    sealed class StepRunner : Component
    {
        public static Action<int>? FrameCallback;
        public static Exception? Failure;
        public static bool IsNew;

        /// <summary>Keeps this object when the game restarts.</summary>
        protected internal override void OnLateFrame() => SceneObject.KeepAcrossScenes = true;

        protected internal override void OnFrame()
        {
            if (!QSystem.IsInstanceValid() && SceneObject.FindFirst<QSystem>() == null)
                return;
            if (!IsNew)
                SkipTutorialAndDailyGift(QSystem.instance);
            if (QSystem.instance.playing_video)
                SceneObject.FindFirst<IntroSequence>()!.End();
            var state = QSystem.instance.gameCurState;
            if (VisitedStates.Count == 0 || VisitedStates[^1] != state)
                VisitedStates.Add(state);
            try
            {
                FrameCallback?.Invoke(Clock.Frame);
            }
            catch (Exception error)
            {
                Failure = error;
                Host.Current!.Quit();
            }
        }
    }

    /// <summary>Prevents the tutorial and the daily gift, as for a player who has already played today.</summary>
    static void SkipTutorialAndDailyGift(QSystem game)
    {
        game.isShowFirstPlay = false;
        game.dayFirstGetGift = game.countLastDayGift = QUtil.GetNumberOfDayFromMilestoneFMaster(Clock.LocalNow);
    }

    /// <summary>Frames from one step to the next, so that the effects of a step are complete before the next one runs.</summary>
    const int FramesPerStep = 3;

    /// <summary>The states that the last game went through.</summary>
    protected static List<GameState> VisitedStates { get; } = [];

    /// <param name="folder">The profile folder; null for an empty one.</param>
    /// <param name="options">What to open; null for the normal start.</param>
    /// <param name="isNew">Whether the player gets the tutorial and the daily gifts.</param>
    protected static void Play(int frames, Action<int> onFrame, string? folder = null, GameOptions? options = null, bool isNew = false)
    {
        VisitedStates.Clear();
        (StepRunner.FrameCallback, StepRunner.Failure, StepRunner.IsNew) = (onFrame, null, isNew);
        string profile = folder ?? Directory.CreateTempSubdirectory("morvane").FullName;
        new HeadlessHost(new HostOptions { Frames = frames, FrameSeconds = 0.02f, Seed = 1, Profile = profile }).Run(() =>
        {
            new SceneObject("Player") { KeepAcrossScenes = true }.AddComponent<StepRunner>();
            GameStart.Open(options ?? new GameOptions());
        });
        if (folder == null)
            Directory.Delete(profile, true);
        if (StepRunner.Failure != null)
            throw new InvalidOperationException("A step failed.", StepRunner.Failure);
    }

    /// <summary>
    /// Plays from the map on. A step is repeated until it returns true. Fails if the steps are not
    /// all done within the given number of frames.
    /// </summary>
    protected static void PlayOnMap(int frames, params Func<bool>[] steps) => PlayOnMap(frames, null, null, steps);

    /// <param name="folder">The profile folder, which is kept; null for an empty one.</param>
    protected static void PlayOnMap(int frames, string? folder, params Func<bool>[] steps) => PlayOnMap(frames, folder, null, steps);

    /// <param name="folder">The profile folder, which is kept; null for an empty one.</param>
    /// <param name="options">What to open; null for the normal start.</param>
    protected static void PlayOnMap(int frames, string? folder, GameOptions? options, params Func<bool>[] steps)
    {
        int done = CountStepsOnMap(frames, folder, options, steps);
        Xunit.Assert.True(done == steps.Length, $"the game stopped at step {done + 1} of {steps.Length}");
    }

    /// <summary>
    /// Plays from the map on, for games that end by themselves. Returns how many steps were done, and does not fail if some are left.
    /// </summary>
    protected static int CountStepsOnMap(int frames, string? folder, GameOptions? options, params Func<bool>[] steps)
    {
        int next = 0;
        Play(frames, frame =>
        {
            if (frame % FramesPerStep != 0)
                return;
            if (QSystem.instance.gameCurState == GameState.GAME_STATE_CHECK_SAVEGAME)
            {
                Preferences.SetInt("GDPRCounter", 0);
                QSystem.instance.SuperMenuPlay();
            }
            else if (next < steps.Length && (next > 0 || IsMapReady) && steps[next]())
            {
                next++;
            }
            if (next == steps.Length)
                Host.Current!.Quit();
        }, folder, options);
        return next;
    }

    /// <summary>Runs an action as a step that succeeds immediately.</summary>
    protected static bool Do(Action step)
    {
        step();
        return true;
    }

    /// <summary>
    /// A step that does nothing. At the end of a test it gives the previous step time to have its effects, and as the
    /// only step it just opens the map.
    /// </summary>
    protected static bool DoNothing() => true;

    /// <summary>For a step that clicks again and again until a condition is true, because a click may come too early.</summary>
    protected static bool ClickUntil(bool isDone, Func<bool> click)
    {
        if (!isDone)
            click();
        return isDone;
    }

    protected static bool IsMapReady => QSystem.instance.gameCurState == GameState.GAME_STATE_MAP
        && LoadingManager.instance.IsFinished() && Clock.Frame > ControlMap2D.countFrameClick;

    /// <summary>Clicks the prompts that delay the start of a battle.</summary>
    protected static bool SkipBattlePrompts() => Click("Loading/TouchToPlay") || Click("NewZombies(Clone)/Ground");

    /// <summary>Clicks an object. Returns false if it does not exist.</summary>
    protected static bool Click(string path)
    {
        if (SceneObject.Find(path) is not { } button)
            return false;
        PointerEvents.Click(button);
        return true;
    }
}
